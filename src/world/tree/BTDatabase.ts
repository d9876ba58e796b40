import type { Blackboard, SlotName } from './BTDataName.ts';

declare const slot: unique symbol;
/** The index of a slot, which also carries the type of the slot's value. */
export type SlotId<K extends SlotName = SlotName> = number & { readonly [slot]?: K };

/** A tree's blackboard. Look up a slot's id by name once, then use the id, which never changes. */
export class BTDatabase {
  private readonly _dataNames: SlotName[] = [];
  private readonly _data: unknown[] = [];

  /** Creates an empty slot if there is none with this name. */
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

  /** For values that are read rarely. Doesn't create a slot. */
  getDataByName<K extends SlotName>(name: K): Blackboard[K] | null {
    return this.getDataById<K>(this._dataNames.indexOf(name));
  }

  containData(name: SlotName): boolean {
    return this._dataNames.includes(name);
  }
}
