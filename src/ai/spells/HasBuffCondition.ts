import { EntityCondition } from '../../world/tree/EntityCondition.ts';

export class HasBuffCondition extends EntityCondition {
  constructor(private readonly buffId: number) {
    super();
  }

  override check(): boolean {
    return this.entity.attrSystem.hasBuff(this.buffId);
  }
}
