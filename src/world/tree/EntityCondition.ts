import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { BTDatabase } from './BTDatabase.ts';
import { BTDataName } from './BTDataName.ts';
import { ConditionNode } from './ConditionNode.ts';

/** A question about the tree's own figure. */
export class EntityCondition extends ConditionNode {
  protected entity!: BaseRoleEntity;

  override activate(database: BTDatabase): void {
    super.activate(database);
    this.entity = database.getDataByName<BaseRoleEntity>(BTDataName.SelfEntity)!;
  }

  override check(): boolean {
    return true;
  }
}
