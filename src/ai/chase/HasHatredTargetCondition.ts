import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** A hunter is after somebody who can still be caught. */
export class HasHatredTargetCondition extends EntityCondition {
  override check(): boolean {
    return this.entity.hatredSystem?.target?.stateSystem.isInPlay ?? false;
  }
}
