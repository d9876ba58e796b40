import type { BTDatabase } from './BTDatabase.ts';
import { BTStatus } from './BTStatus.ts';

/** What may stand before a node: it runs only while the check holds. */
export interface Precondition {
  activate(database: BTDatabase): void;
  check(): boolean;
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

  /** Runs once. Whoever overrides it calls this first, then reads what stays the same for the whole match. */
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
}
