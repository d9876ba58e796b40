import { EntityCondition } from '../../world/tree/EntityCondition.ts';

export class IsDeadCondition extends EntityCondition {
  override check(): boolean {
    return this.entity.stateSystem.isDead;
  }
}
