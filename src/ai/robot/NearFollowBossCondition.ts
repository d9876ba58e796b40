import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import { distanceBetween } from '../common/figures.ts';

const REACH = 1;

/** Whether a robot is close enough to its hunter to throw the rope. */
export class NearFollowBossCondition extends EntityCondition {
  private readonly followed = this.slot(BTDataName.RobotFollowBoss);
  private readonly chosen = this.slot(BTDataName.SelSkill);

  override check(): boolean {
    const hunter = this.followed.value;
    if (!hunter || hunter.stateSystem.beTraction || this.entity.stateSystem.isDead || this.chosen.value) return false;
    return distanceBetween(this.entity, hunter) <= REACH;
  }
}
