import type { Handler } from '../core/handler.ts';
import { timer } from '../time/timer.ts';

/** Game timers that end together with a view, even if their owner is another object. After that no new ones can be started. */
export class OwnTimers {
  private readonly started = new Map<object, Set<Handler>>();
  private hasEnded = false;

  once(ms: number, owner: object, handler: Handler, args?: readonly unknown[]): void {
    if (this.mayStart(owner, handler)) timer.once(ms, owner, handler, args);
  }

  loop(ms: number, owner: object, handler: Handler, args?: readonly unknown[]): void {
    if (this.mayStart(owner, handler)) timer.loop(ms, owner, handler, args);
  }

  frameOnce(frames: number, owner: object, handler: Handler, args?: readonly unknown[]): void {
    if (this.mayStart(owner, handler)) timer.frameOnce(frames, owner, handler, args);
  }

  frameLoop(frames: number, owner: object, handler: Handler, args?: readonly unknown[]): void {
    if (this.mayStart(owner, handler)) timer.frameLoop(frames, owner, handler, args);
  }

  clear(owner: object, handler: Handler): void {
    timer.clear(owner, handler);
  }

  clearAll(owner: object): void {
    timer.clearAll(owner);
  }

  end(): void {
    this.hasEnded = true;
    for (const [owner, handlers] of this.started) for (const handler of handlers) timer.clear(owner, handler);
    this.started.clear();
  }

  /** Remembers the timer, so that it can be ended later. Returns false if the view has already ended. */
  private mayStart(owner: object, handler: Handler): boolean {
    if (this.hasEnded) return false;
    const handlers = this.started.get(owner);
    if (handlers) handlers.add(handler);
    else this.started.set(owner, new Set([handler]));
    return true;
  }
}
