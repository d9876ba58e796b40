import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whether another figure controls this one through this buff. */
export class BuffControlledCondition extends EntityCondition {
  private readonly leader = this.slot(BTDataName.BeControlByTarget);

  constructor(private readonly buffId: number) {
    super();
  }

  override check(): boolean {
    return this.entity.attrSystem.hasBuff(this.buffId) && this.leader.value !== null;
  }
}
