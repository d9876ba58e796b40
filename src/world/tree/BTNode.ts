import { timer } from '../../engine/time/timer.ts';
import type { BTDatabase } from './BTDatabase.ts';
import type { SlotName } from './BTDataName.ts';
import { BTStatus } from './BTStatus.ts';
import { Slot } from './Slot.ts';

/** What may stand before a node: it runs only while the check holds. */
export interface Precondition {
  activate(database: BTDatabase): void;
  check(): boolean;
  end?(): void;
}

/** A node of a behaviour tree. One that stands under two parents is one node with one state. */
export class BTNode {
  readonly _children: BTNode[] = [];
  /** The parent that took it last, and its place there. */
  parentNode: BTNode | null = null;
  index = -1;
  /** Nothing that wasn't activated ever runs. */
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

  /** Runs once, when the blackboard holds what the match is made of. */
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

  /** One step. */
  tick(): BTStatus {
    return BTStatus.Fail;
  }

  /** Leaves what it was doing. */
  clear(): void {}

  /** The match is over: whatever it still waits for doesn't happen. */
  end(): void {
    timer.clearAll(this);
    this.precondition?.end?.();
    for (const child of this._children) child.end();
  }

  /** One slot of the blackboard, to be kept in a field. */
  protected slot<K extends SlotName>(name: K): Slot<K> {
    return new Slot(this, name);
  }
}
