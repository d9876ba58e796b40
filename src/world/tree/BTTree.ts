import { BTDatabase } from './BTDatabase.ts';
import { BTDataName } from './BTDataName.ts';
import type { BTNode } from './BTNode.ts';

/** The behaviour tree of one figure, evaluated anew each frame. */
export class BTTree {
  readonly database = new BTDatabase();
  readonly resetId = this.database.setData(BTDataName.Reset, false);
  /** Set this before `activate`. */
  _root: BTNode | null = null;

  /** Call it after the blackboard has been filled. */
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

  /** Call it when the match is over. */
  end(): void {
    this.reset();
    this._root?.end();
  }

  /** Interrupts the running branch. The blackboard keeps its values. */
  reset(): void {
    this._root?.clear();
  }
}
