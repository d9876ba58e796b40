import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { BTDataName } from './BTDataName.ts';
import { ConditionNode } from './ConditionNode.ts';

/** A condition that concerns the tree's own figure. */
export class EntityCondition extends ConditionNode {
  private readonly self = this.slot(BTDataName.SelfEntity);

  protected get entity(): BaseRoleEntity {
    return this.self.value!;
  }

  override check(): boolean {
    return true;
  }
}
