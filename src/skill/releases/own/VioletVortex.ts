import { Vector3 } from '../../../engine/math/Vector3.ts';
import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { ConfigMgr } from '../../../services/config/ConfigMgr.ts';
import { randomInArray } from '../../../shell/numbers/chance.ts';
import { snapToGround } from '../../../world/rays/ground.ts';
import { isNear } from '../../reach.ts';
import { OwnSkill } from './OwnSkill.ts';

/** The offset of each hider from the common destination, by the hider's index. */
const SHIFTS = [new Vector3(), new Vector3(0.5, 0, 0), new Vector3(-0.5, 0, 0), new Vector3(0, 0, 0.5)];

/** Takes its user and all hiders nearby to a random point of the boss's patrol. */
export class VioletVortex extends OwnSkill {
  protected override release(row: SkillRow): void {
    this.entity.stateSystem.UsingSkill = true;
    super.release(row);
    this.leaveEffect(row.releaseEffect);
  }

  protected override work({ tiggerDistance, performEffect }: SkillRow): boolean {
    const { entity } = this;
    const goal = this.getrandomPoint();
    if (!goal) return false;
    this.hiders.forEach((hider, i) => {
      const { isInPlay, isHide, isUp } = hider.stateSystem;
      if (hider === entity || !isInPlay || isHide || !isNear(entity, hider, tiggerDistance)) return;
      const place = new Vector3().addVectors(goal, SHIFTS[i] ?? SHIFTS[0]!);
      hider.sp.transform.position = snapToGround(place) ? place : goal;
      // With a reset, a fallen hider would fall again, and the feed would report it again.
      if (isUp) hider.bttree.reset();
    });
    entity.sp.transform.position = goal;
    this.leaveEffect(performEffect);
    return true;
  }

  protected override wrapUp(row: SkillRow): void {
    super.wrapUp(row);
    this.entity.stateSystem.UsingSkill = false;
  }

  override exit(): void {
    super.exit();
    this.entity.stateSystem.UsingSkill = false;
  }

  /** A random point of the boss's patrol; undefined on maps without one. */
  private getrandomPoint(): Vector3 | undefined {
    const config = ConfigMgr.instance;
    const [round] = config.getScenePatrolPointBossKey(this.match.mapId) ?? [];
    const point = round && randomInArray(config.getSceneInfoCfgByKey(round)?.PathPoint ?? []);
    if (!point) return undefined;
    const place = new Vector3().fromArray(point.position);
    snapToGround(place);
    return place;
  }
}
