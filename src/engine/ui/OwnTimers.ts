import type { Handler } from '../core/handler.ts';
import { timer } from '../time/timer.ts';

/** Game timers that end with the view they belong to, whoever owns them. */
export class OwnTimers {
  private readonly started: [owner: object, handler: Handler][] = [];

  once(ms: number, owner: object, handler: Handler, args?: readonly unknown[], replace?: boolean): void {
    this.started.push([owner, handler]);
    timer.once(ms, owner, handler, args, replace);
  }

  loop(ms: number, owner: object, handler: Handler, args?: readonly unknown[], replace?: boolean): void {
    this.started.push([owner, handler]);
    timer.loop(ms, owner, handler, args, replace);
  }

  frameOnce(frames: number, owner: object, handler: Handler, args?: readonly unknown[], replace?: boolean): void {
    this.started.push([owner, handler]);
    timer.frameOnce(frames, owner, handler, args, replace);
  }

  frameLoop(frames: number, owner: object, handler: Handler, args?: readonly unknown[], replace?: boolean): void {
    this.started.push([owner, handler]);
    timer.frameLoop(frames, owner, handler, args, replace);
  }

  clear(owner: object, handler: Handler): void {
    timer.clear(owner, handler);
  }

  clearAll(owner: object): void {
    timer.clearAll(owner);
  }

  end(): void {
    for (const [owner, handler] of this.started) timer.clear(owner, handler);
    this.started.length = 0;
  }
}
