import { removeFrom } from '../../engine/core/removeFrom.ts';
import { MachineTriggerState } from '../objects/MachineTriggerState.ts';

export enum SelectState {
  CanSelect,
  SomeOneControl,
  NonSelect,
}

/** Who is using a thing of the match, and who is on the way to it. Figures are stored as their `_index`. */
export class MemoryState<T = unknown> {
  /** Its place in the list of its kind; undefined for figures. */
  _index?: number;
  state?: SelectState;
  /** The last known state of a crystal. */
  machineState = MachineTriggerState.StandBy;
  readonly aimedByEntities: number[] = [];
  readonly usedByEntities: number[] = [];

  constructor(readonly entity: T) {}

  /** The record of a thing that anybody may use. */
  static of<T extends { readonly _index: number }>(thing: T): MemoryState<T> {
    return Object.assign(new MemoryState(thing), { state: SelectState.CanSelect, _index: thing._index });
  }

  /** Adds a figure to those who want it. Returns its place in that list. */
  addLockArr(index: number): number {
    return place(this.aimedByEntities, index);
  }

  removeLockArr(index: number): void {
    removeFrom(this.aimedByEntities, index);
  }

  /** Records that a figure uses it from now on. */
  take({ _index }: { readonly _index: number }): void {
    this.addControls(_index);
  }

  /** Records that a figure no longer uses it or wants to. */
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
    removeFrom(this.usedByEntities, index);
  }

  isControl(index: number): boolean {
    return this.usedByEntities.includes(index);
  }

  isSomeControl(): boolean {
    return this.usedByEntities.length > 0;
  }

  /** A copy for a figure's own memory. It doesn't include who uses the thing or how full it is: the figure must find that out itself. */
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
