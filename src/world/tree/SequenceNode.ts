import { BTNode } from './BTNode.ts';
import { BTStatus } from './BTStatus.ts';

/**
 * Runs its children one after another; each starts in the frame after the previous one has ended. Only the result of the
 * last one counts.
 */
export class SequenceNode extends BTNode {
  private _activeIndex = -1;

  getactiveChild(): BTNode | null {
    return this._children[this._activeIndex] ?? null;
  }

  override tick(): BTStatus {
    if (this._activeIndex < 0) this._activeIndex = 0;
    const child = this._children[this._activeIndex]!;
    const status = child.tick();
    if (status === BTStatus.Running) return status;
    this._activeIndex++;
    child.clear();
    if (this._activeIndex < this._children.length) return BTStatus.Running;
    this._activeIndex = -1;
    return status;
  }

  override clear(): void {
    this._activeIndex = -1;
    for (const child of this._children) child.clear();
  }

  protected override doEvaluate(): boolean {
    const current = this.getactiveChild();
    if (!current) return this._children[0]?.evaluate() ?? false;
    if (current.evaluate()) return true;
    this._activeIndex = -1;
    current.clear();
    return false;
  }
}
