import { MachineTriggerState } from '../objects/MachineTriggerState.ts';

export enum SelectState {
  CanSelect,
  SomeOneControl,
  NonSelect,
}

/** Who is after a thing of the match and who is using it. Figures are named by their `_index`. */
export class MemoryState<T = unknown> {
  /** Its place among the things of its kind; figures have none. */
  _index?: number;
  state?: SelectState;
  /** A crystal's state as the holder of this record last saw it. */
  machineState = MachineTriggerState.StandBy;
  readonly aimedByEntities: number[] = [];
  readonly usedByEntities: number[] = [];

  constructor(readonly entity: T) {}

  /** Of a thing that is there for everybody. */
  static of<T extends { readonly _index: number }>(thing: T): MemoryState<T> {
    return Object.assign(new MemoryState(thing), { state: SelectState.CanSelect, _index: thing._index });
  }

  /** Says how many were after it before. */
  addLockArr(index: number): number {
    return place(this.aimedByEntities, index);
  }

  removeLockArr(index: number): void {
    remove(this.aimedByEntities, index);
  }

  /** A figure uses it from now on. */
  take({ _index }: { readonly _index: number }): void {
    this.addControls(_index);
  }

  /** It neither uses it any more nor is after it. */
  leave({ _index }: { readonly _index: number }): void {
    this.removeControls(_index);
    this.removeLockArr(_index);
  }

  isTakenFrom({ _index }: { readonly _index: number }): boolean {
    return this.isSomeControl() && !this.isControl(_index);
  }

  addControls(index: number): void {
    place(this.usedByEntities, index);
  }

  removeControls(index: number): void {
    remove(this.usedByEntities, index);
  }

  isControl(index: number): boolean {
    return this.usedByEntities.includes(index);
  }

  isSomeControl(): boolean {
    return this.usedByEntities.length > 0;
  }

  /** What a figure remembers of it: who uses it and how full it is, the copy has to find out anew. */
  clone(): MemoryState<T> {
    const copy = new MemoryState(this.entity);
    copy._index = this._index;
    copy.state = this.state;
    copy.aimedByEntities.push(...this.aimedByEntities);
    return copy;
  }

  cloneStateTo(other: MemoryState): void {
    other.state = this.state;
  }
}

function place(list: number[], index: number): number {
  const at = list.indexOf(index);
  return at >= 0 ? at : list.push(index) - 1;
}

function remove(list: number[], index: number): void {
  const at = list.indexOf(index);
  if (at >= 0) list.splice(at, 1);
}
