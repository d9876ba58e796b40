import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { isWallBetween } from '../../world/rays/walls.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { type Observer, PerceptionBase, SenseRow } from './PerceptionBase.ts';

/** Hiders that are higher or lower than the hunter by more than this aren't heard, in metres. */
const HEIGHT = 2.5;

/** A hunter's hearing: it notices moving hiders within a radius, even through walls. */
export class HearingHatred extends PerceptionBase {
  /** Whether the target of the last update is in earshot, even if it makes no noise now. */
  isInEarshot = false;
  private readonly _radius: number;

  constructor(sys: Observer) {
    super(sys, SenseRow.Hearing);
    const { entity } = sys;
    const radius = entity.roleData.cfg.enmityTriggerDistance_normal_auditory;
    this.isflaw = radius <= 1;
    this._radius = radius * (1 + (this.difficulty()?.hatredDistanceChange_hear ?? 0));
    entity.setEarPixelLineSp(this._radius);
  }

  updateItem(index: number): void {
    this.isperceive = this.isInEarshot = false;
    if (this.isDulled(index)) return;
    const { entity, targets, disToTargets } = this._sys;
    const target = targets[index]!;
    if (entity.attrSystem.hasBuff(BuffId.Deafened)) return this.damping(0, index);
    const isRevealed = target.attrSystem.hasBuff(BuffId.Perceived);
    this.isInEarshot = isRevealed || this.isInRange(index, target);
    if (entity.isMainRole && !isRevealed) target.changeMat('DefaultMat');
    if (isRevealed || (this.isInEarshot && isLoud(target))) {
      this.isperceive = true;
      this.feed(index, isRevealed ? this.row.enmityMax : this.valueAt(disToTargets[index]!));
      if (entity.isMainRole && !isRevealed) showBehindWall(entity, target);
    } else {
      this.fade(index);
    }
  }

  private isInRange(index: number, target: BaseRoleEntity): boolean {
    const isQuiet = target.stateSystem.is30105 || (target.attrSystem.hasBuff(BuffId.Cloaked) && !isLoud(target));
    return !isQuiet && this._sys.disToTargets[index]! <= this._radius && this._sys.heightDiffAbs[index]! < HEIGHT;
  }
}

const isLoud = ({ stateSystem }: BaseRoleEntity) => stateSystem.isMove || stateSystem.beAttackMove;

/** Shows the player, as the hunter, a hider who can be heard behind a wall. */
function showBehindWall({ sp }: BaseRoleEntity, target: BaseRoleEntity): void {
  if (isWallBetween(sp.transform.position, target.sp.transform.position)) target.changeMat('PerXrayMat');
}
