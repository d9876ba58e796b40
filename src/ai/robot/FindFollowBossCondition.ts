import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import { nearestTo } from '../common/figures.ts';

/**
 * Whether a robot has a hunter to follow. It chooses the nearest one, and another one when that is on the rope or gone.
 */
export class FindFollowBossCondition extends EntityCondition {
  private readonly followed = this.slot(BTDataName.RobotFollowBoss);
  private readonly hunters = this.slot(BTDataName.MonsterCampEntities);

  override check(): boolean {
    const state = this.followed.value?.stateSystem;
    if (state && !state.beTraction && !state.isDead) return true;
    const nearest = nearestTo(this.entity, this.hunters.value!.filter(({ sp }) => sp.active));
    if (!nearest || this.entity.stateSystem.isDead) return false;
    this.followed.value = nearest;
    return true;
  }
}
