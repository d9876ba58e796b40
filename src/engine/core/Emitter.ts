import type { Handler } from './handler.ts';
import { report } from './report.ts';

interface Listener {
  owner: object;
  handler: Handler;
  args: readonly unknown[];
  once: boolean;
}

const NO_ARGS: readonly unknown[] = [];

/**
 * Notifies listeners of events. A listener is identified by its owner and handler, so registering the same pair again
 * replaces it. Its own bound arguments come first, then those of the event.
 */
export class Emitter {
  private $listeners?: Map<string, Listener[]>;

  on(type: string, owner: object, handler: Handler, args: readonly unknown[] = NO_ARGS): this {
    return this.$listen(type, { owner, handler, args, once: false });
  }

  once(type: string, owner: object, handler: Handler, args: readonly unknown[] = NO_ARGS): this {
    return this.$listen(type, { owner, handler, args, once: true });
  }

  off(type: string, owner: object, handler: Handler): this {
    return this.$keep(type, each => each.owner !== owner || each.handler !== handler);
  }

  offAll(type?: string): this {
    if (type === undefined) this.$listeners = undefined;
    else this.$listeners?.delete(type);
    return this;
  }

  offAllCaller(owner: object): this {
    for (const type of [...(this.$listeners?.keys() ?? [])]) this.$keep(type, each => each.owner !== owner);
    return this;
  }

  get listenerCount(): number {
    let count = 0;
    for (const list of this.$listeners?.values() ?? []) count += list.length;
    return count;
  }

  /** Calls all listeners of an event, even if one of them throws: its error is only reported. Returns whether there were any. */
  event(type: string, ...data: unknown[]): boolean {
    const list = this.$listeners?.get(type);
    if (!list?.length) return false;
    // Lists are replaced instead of changed, so listeners can be added and removed during the loop.
    for (const listener of list) {
      if (!this.$listeners?.get(type)?.includes(listener)) continue;
      if (listener.once) this.off(type, listener.owner, listener.handler);
      try {
        if (listener.args.length) listener.handler.apply(listener.owner, [...listener.args, ...data]);
        else listener.handler.apply(listener.owner, data);
      } catch (error) {
        report(error, `A listener of "${type}" failed`);
      }
    }
    return true;
  }

  private $listen(type: string, listener: Listener): this {
    this.off(type, listener.owner, listener.handler);
    this.$listeners ??= new Map();
    this.$listeners.set(type, [...(this.$listeners.get(type) ?? []), listener]);
    return this;
  }

  private $keep(type: string, test: (listener: Listener) => boolean): this {
    const list = this.$listeners?.get(type);
    if (!list) return this;
    const kept = list.filter(test);
    if (kept.length) this.$listeners!.set(type, kept);
    else this.$listeners!.delete(type);
    return this;
  }
}
