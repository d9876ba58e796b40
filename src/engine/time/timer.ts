import type { Handler } from '../core/handler.ts';
import { report } from '../core/report.ts';
import { TimerList } from './TimerList.ts';

interface Later {
  owner: object;
  handler: Handler;
  args: readonly unknown[];
}

/** The most calls at the end of one frame. Further ones wait for the next frame, so that an endless chain can't freeze the game. */
const MOST_LATER_CALLS = 10_000;

/** The game's timers: they stand still while the game is paused. */
class GameTimer extends TimerList {
  private readonly later: Later[] = [];

  /**
   * Calls the handler once at the end of this frame, even if the game is paused. A second call with the same owner and
   * handler only changes the arguments. `clearAll` doesn't cancel it, because it completes something that has already
   * happened.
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
        report(error, 'A delayed call failed');
      }
    }
  }

  override reset(): void {
    super.reset();
    this.later.length = 0;
  }
}

export const timer = new GameTimer();

/** Timers in real time, which continue while the game is paused. */
export const wallTimer = new TimerList();
