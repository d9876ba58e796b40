import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import { distanceBetween, hunterOf } from '../common/figures.ts';

/** A drinking hider doesn't run to its hide point if a hunter is closer than this, in metres. */
const TOO_NEAR = 10;

/** Whether a hider is on its way to a hide point. */
export class HideFromMonsterCondition extends EntityCondition {
  private readonly hidePoint = this.slot(BTDataName.TargetHidePoint);
  private readonly isThere = this.slot(BTDataName.ArriveAtTargetHidePoint);
  private readonly hunters = this.slot(BTDataName.MonsterCampEntities);
  /** Whether a hunter was too near since the hider began to drink. */
  private wasCornered = false;

  override check(): boolean {
    const isOnItsWay = this.entity.memorySystem!.judgeHidePoint(this.hidePoint.value) && this.isThere.value !== true;
    // Remembered until it has drunk. Otherwise it would step to and fro at this distance.
    this.wasCornered = this.entity.stateSystem.isDrink && (this.wasCornered || this.isCornered());
    return isOnItsWay && !this.wasCornered;
  }

  private isCornered(): boolean {
    const [boss, minion] = this.hunters.value!;
    if (!boss || distanceBetween(boss, this.entity) >= TOO_NEAR) return false;
    return hunterOf(this.entity, minion ? [boss, minion] : [boss]) !== undefined;
  }
}
