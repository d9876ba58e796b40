import { BTDatabase } from './BTDatabase.ts';
import { BTDataName } from './BTDataName.ts';
import type { BTNode } from './BTNode.ts';

/** What one figure does, decided anew each frame. */
export class BTTree {
  readonly database = new BTDatabase();
  readonly resetId = this.database.setData(BTDataName.Reset, false);
  /** Set by whoever builds the tree, before `activate`. */
  _root: BTNode | null = null;

  /** Once the blackboard holds what the nodes read. */
  activate(): void {
    if (this.database.getDataById(this.resetId)) {
      this.reset();
      this.database.setDataById(this.resetId, false);
    }
    this._root?.activate(this.database);
  }

  update(): void {
    if (this._root?.evaluate()) this._root.tick();
  }

  /** The match is over. */
  end(): void {
    this.reset();
    this._root?.end();
  }

  /** Leaves the running branch; the blackboard keeps what it holds. */
  reset(): void {
    this._root?.clear();
  }
}
