/**
 * A tree's blackboard. Slots are found by name once and used by id from then on; a slot's id never changes.
 * Whoever reads a slot says what it holds: only its writers know.
 */
export class BTDatabase {
  private readonly _dataNames: string[] = [];
  private readonly _data: unknown[] = [];

  /** Makes an empty slot on first use. */
  getDataId(name: string): number {
    const id = this._dataNames.indexOf(name);
    if (id >= 0) return id;
    this._data.push(null);
    return this._dataNames.push(name) - 1;
  }

  setData(name: string, value: unknown): number {
    const id = this.getDataId(name);
    this._data[id] = value;
    return id;
  }

  setDataById(id: number, value: unknown): void {
    this._data[id] = value;
  }

  getDataById<T = unknown>(id: number): T | null {
    return (this._data[id] ?? null) as T | null;
  }

  /** For what is read once; makes no slot. */
  getDataByName<T = unknown>(name: string): T | null {
    return this.getDataById<T>(this._dataNames.indexOf(name));
  }

  containData(name: string): boolean {
    return this._dataNames.includes(name);
  }
}
