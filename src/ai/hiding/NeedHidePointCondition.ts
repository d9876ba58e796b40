import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whether a hider has no usable hide point, and isn't drinking. */
export class NeedHidePointCondition extends EntityCondition {
  private readonly hidePoint = this.slot(BTDataName.TargetHidePoint);

  override check(): boolean {
    const { memorySystem, stateSystem } = this.entity;
    return !stateSystem.isDrink && !memorySystem!.judgeHidePoint(this.hidePoint.value);
  }
}
