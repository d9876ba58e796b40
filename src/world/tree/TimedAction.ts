import type { Handler } from '../../engine/core/handler.ts';
import { timer } from '../../engine/time/timer.ts';
import { BaseRoleAction } from './BaseRoleAction.ts';

/** A leaf with a timetable. What is still to come when it ends doesn't happen. */
export class TimedAction extends BaseRoleAction {
  /** Takes a step after so much game time. */
  protected after(ms: number, step: Handler): void {
    timer.once(ms, this, step, [], false);
  }

  protected every(ms: number, step: Handler): void {
    timer.loop(ms, this, step);
  }

  override clear(): void {
    super.clear();
    timer.clearAll(this);
  }
}
