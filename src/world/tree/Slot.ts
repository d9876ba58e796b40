import type { BTDatabase, SlotId } from './BTDatabase.ts';
import type { Blackboard, SlotName } from './BTDataName.ts';

/** Access to one slot of a blackboard, for leaves and conditions. It only works after `activate`. */
export class Slot<K extends SlotName> {
  private id?: SlotId<K>;

  constructor(
    private readonly node: { readonly database: BTDatabase },
    private readonly name: K,
  ) {}

  get value(): Blackboard[K] | null {
    const { database } = this.node;
    return database.getDataById<K>((this.id ??= database.getDataId(this.name)));
  }
  set value(value: Blackboard[K] | null) {
    const { database } = this.node;
    database.setDataById<K>((this.id ??= database.getDataId(this.name)), value);
  }
}
