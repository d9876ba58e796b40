import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whether a hunter has a target that can still be caught. */
export class HasHatredTargetCondition extends EntityCondition {
  override check(): boolean {
    return this.entity.hatredSystem?.target?.stateSystem.isInPlay ?? false;
  }
}
