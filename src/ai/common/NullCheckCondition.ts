import type { SlotName } from '../../world/tree/BTDataName.ts';
import { DataCondition } from './DataCondition.ts';

export enum NullCheck {
  NotNull,
  Null,
}

/** Whether a slot of the blackboard contains a value or, with `NullCheck.Null`, whether it's empty. */
export class NullCheckCondition<K extends SlotName> extends DataCondition<K> {
  constructor(
    name: K,
    private readonly wanted = NullCheck.NotNull,
  ) {
    super(name);
  }

  override check(): boolean {
    return (this.data.value === null) === (this.wanted === NullCheck.Null);
  }
}
