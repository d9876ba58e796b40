import type { Handler } from '../../engine/core/handler.ts';
import { timer } from '../../engine/time/timer.ts';
import { BaseRoleAction } from './BaseRoleAction.ts';

/** A leaf with timers. They're cancelled when the leaf ends, unless `endsWithLeaf` is false. */
export class TimedAction extends BaseRoleAction {
  /** If false, timers continue after the leaf has ended, until the match is over. */
  protected readonly endsWithLeaf: boolean = true;

  /** Calls `step` once, after this much game time. */
  protected after(ms: number, step: Handler): void {
    timer.once(ms, this, () => step.call(this));
  }

  /** Calls steps one after another; each delay counts from the previous step. */
  protected takeSteps(...steps: readonly (readonly [ms: number, step: Handler])[]): void {
    let due = 0;
    for (const [ms, step] of steps) this.after((due += ms), step);
  }

  protected every(ms: number, step: Handler): void {
    timer.loop(ms, this, step);
  }

  override clear(): void {
    super.clear();
    if (this.endsWithLeaf) timer.clearAll(this);
  }
}
