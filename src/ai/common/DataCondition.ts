import type { SlotName } from '../../world/tree/BTDataName.ts';
import { ConditionNode } from '../../world/tree/ConditionNode.ts';

/** Base class for conditions about one slot of the blackboard. */
export abstract class DataCondition<K extends SlotName> extends ConditionNode {
  protected readonly data;

  constructor(name: K) {
    super();
    this.data = this.slot(name);
  }
}
