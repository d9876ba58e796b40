import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whether a hunter's target is the player, and sits in a hide point. */
export class TargetHidingCondition extends EntityCondition {
  override check(): boolean {
    const target = this.entity.hatredSystem?.target;
    if (!target?.isMainRole || target.stateSystem.isDead || !target.stateSystem.isHide) return false;
    return target.bttree.database.getDataByName(BTDataName.TargetHidePoint) !== null;
  }
}
