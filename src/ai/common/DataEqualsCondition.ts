import type { Blackboard, SlotName } from '../../world/tree/BTDataName.ts';
import { DataCondition } from './DataCondition.ts';

/** The slot holds this very value. An empty one holds null. */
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
