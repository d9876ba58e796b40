import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** A hider knows of no place to hide in, and has its hands free. */
export class NeedHidePointCondition extends EntityCondition {
  private readonly hidePoint = this.slot(BTDataName.TargetHidePoint);

  override check(): boolean {
    const { memorySystem, stateSystem } = this.entity;
    return !stateSystem.isDrink && !memorySystem!.judgeHidePoint(this.hidePoint.value);
  }
}
