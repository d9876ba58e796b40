import type { Handler } from '../core/handler.ts';
import { report } from '../core/report.ts';
import { TimerList } from './TimerList.ts';

interface Later {
  owner: object;
  handler: Handler;
  args: readonly unknown[];
}

/** Endless chains of "later" go on in the next frame instead of hanging this one. */
const MOST_LATER_CALLS = 10_000;

/** The game's timers: they stand still while the game is paused. */
class GameTimer extends TimerList {
  private readonly later: Later[] = [];

  /**
   * Runs once at the end of this frame, also while the game is paused. Asking again for the same pair changes only
   * its arguments. Clearing an owner's timers leaves it: it belongs to what has already happened.
   */
  callLater(owner: object, handler: Handler, args: readonly unknown[] = []): void {
    const waiting = this.later.find(entry => entry.owner === owner && entry.handler === handler);
    if (waiting) waiting.args = args;
    else this.later.push({ owner, handler, args });
  }

  runLater(): void {
    for (let calls = 0; this.later.length > 0 && calls < MOST_LATER_CALLS; calls++) {
      const { owner, handler, args } = this.later.shift()!;
      try {
        handler.apply(owner, args as unknown[]);
      } catch (error) {
        report(error, 'A later call failed');
      }
    }
  }

  override reset(): void {
    super.reset();
    this.later.length = 0;
  }
}

export const timer = new GameTimer();

/** Timers by the wall clock: a notice that closes itself does so although it has paused the game. */
export const wallTimer = new TimerList();
