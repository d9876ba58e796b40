import type { Handler } from '../../engine/core/handler.ts';
import { timer } from '../../engine/time/timer.ts';
import { BaseRoleAction } from './BaseRoleAction.ts';

/** A leaf with a timetable. What is still to come when it ends doesn't happen, unless it says otherwise. */
export class TimedAction extends BaseRoleAction {
  /** False: what has begun goes on after the leaf, at most until the end of the match. */
  protected readonly endsWithLeaf: boolean = true;

  /** Takes a step after so much game time. */
  protected after(ms: number, step: Handler): void {
    timer.once(ms, this, step, [], false);
  }

  /** Takes steps one after another, each so many milliseconds after the one before. */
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
