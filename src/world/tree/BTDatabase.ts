import type { Blackboard, SlotName } from './BTDataName.ts';

declare const slot: unique symbol;
/** A slot's place. It remembers what the slot holds. */
export type SlotId<K extends SlotName = SlotName> = number & { readonly [slot]?: K };

/** A tree's blackboard. Slots are found by name once and used by id from then on; a slot's id never changes. */
export class BTDatabase {
  private readonly _dataNames: SlotName[] = [];
  private readonly _data: unknown[] = [];

  /** Makes an empty slot on first use. */
  getDataId<K extends SlotName>(name: K): SlotId<K> {
    const id = this._dataNames.indexOf(name);
    if (id >= 0) return id;
    this._data.push(null);
    return this._dataNames.push(name) - 1;
  }

  setData<K extends SlotName>(name: K, value: Blackboard[K] | null): SlotId<K> {
    const id = this.getDataId(name);
    this._data[id] = value;
    return id;
  }

  setDataById<K extends SlotName>(id: SlotId<K>, value: Blackboard[K] | null): void {
    this._data[id] = value;
  }

  getDataById<K extends SlotName>(id: SlotId<K>): Blackboard[K] | null {
    return (this._data[id] ?? null) as Blackboard[K] | null;
  }

  /** For what is read once; makes no slot. */
  getDataByName<K extends SlotName>(name: K): Blackboard[K] | null {
    return this.getDataById<K>(this._dataNames.indexOf(name));
  }

  containData(name: SlotName): boolean {
    return this._dataNames.includes(name);
  }
}
