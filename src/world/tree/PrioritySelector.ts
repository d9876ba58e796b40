import { BTNode } from './BTNode.ts';
import { BTStatus } from './BTStatus.ts';

/** Runs the first child that can run. It checks them in order each frame, so an earlier child interrupts a later one. */
export class PrioritySelector extends BTNode {
  private _activeChild: BTNode | null = null;

  getactiveChild(): BTNode | null {
    return this._activeChild;
  }

  override tick(): BTStatus {
    if (!this._activeChild) return BTStatus.Fail;
    const status = this._activeChild.tick();
    if (status !== BTStatus.Running) this.switchTo(null);
    return status;
  }

  override clear(): void {
    this.switchTo(null);
  }

  protected override doEvaluate(): boolean {
    for (const child of this._children) {
      if (!child.evaluate()) continue;
      if (child !== this._activeChild) this.switchTo(child);
      return true;
    }
    this.switchTo(null);
    return false;
  }

  private switchTo(child: BTNode | null): void {
    this._activeChild?.clear();
    this._activeChild = child;
  }
}
