import type { Blackboard, SlotName } from '../../world/tree/BTDataName.ts';
import { DataCondition } from './DataCondition.ts';

/** Whether a slot of the blackboard contains exactly this value. Empty slots contain null. */
export class DataEqualsCondition<K extends SlotName> extends DataCondition<K> {
  constructor(
    name: K,
    private readonly value: Blackboard[K] | null,
  ) {
    super(name);
  }

  override check(): boolean {
    return this.data.value === this.value;
  }
}
