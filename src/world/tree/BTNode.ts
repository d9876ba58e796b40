import { timer } from '../../engine/time/timer.ts';
import type { BTDatabase } from './BTDatabase.ts';
import type { SlotName } from './BTDataName.ts';
import { BTStatus } from './BTStatus.ts';
import { Slot } from './Slot.ts';

/** A check in front of a node, which only runs while the check is true. */
export interface Precondition {
  activate(database: BTDatabase): void;
  check(): boolean;
  end?(): void;
}

/** A node of a behaviour tree. If it's added to two parents, both share the same node and its state. */
export class BTNode {
  readonly _children: BTNode[] = [];
  /** The last parent that it was added to. */
  parentNode: BTNode | null = null;
  /** Its index in this parent. */
  index = -1;
  /** Whether it has been activated. It doesn't run before. */
  active = false;
  database!: BTDatabase;

  constructor(readonly precondition: Precondition | null = null) {}

  get children(): readonly BTNode[] {
    return this._children;
  }

  addChild(node: BTNode | null): void {
    if (!node) return;
    node.index = this._children.push(node) - 1;
    node.parentNode = this;
  }

  /** Runs once, after the blackboard has been filled. */
  activate(database: BTDatabase): void {
    if (this.active) return;
    this.database = database;
    this.precondition?.activate(database);
    for (const child of this._children) child.activate(database);
    this.active = true;
  }

  /** Whether it would run now. */
  evaluate(): boolean {
    return this.active && (this.precondition === null || this.precondition.check()) && this.doEvaluate();
  }

  protected doEvaluate(): boolean {
    return true;
  }

  /** Runs one step. */
  tick(): BTStatus {
    return BTStatus.Fail;
  }

  /** Interrupts what the node is doing. */
  clear(): void {}

  /** Call it when the match is over. Cancels all timers. */
  end(): void {
    timer.clearAll(this);
    this.precondition?.end?.();
    for (const child of this._children) child.end();
  }

  /** Gives access to one slot of the blackboard. Store the result in a field. */
  protected slot<K extends SlotName>(name: K): Slot<K> {
    return new Slot(this, name);
  }
}
