import type { Handler } from '../core/handler.ts';
import { report } from '../core/report.ts';

interface Timer {
  owner: object;
  handler: Handler;
  args: readonly unknown[];
  /** The time or frame of the next call. */
  due: number;
  /** 0: runs once. */
  interval: number;
  byFrame: boolean;
}

interface Entry extends Timer {
  /** The number of the update in which it was added. It's first called in a later one. */
  born: number;
  gone: boolean;
}

const NO_ARGS: readonly unknown[] = [];

/**
 * A list of timers, each identified by its owner and handler: a new one replaces an earlier one with the same two.
 * In each update, one-shot timers run first, sorted by the time at which they were due. Then loops run in the order in
 * which they were added, each at most once.
 */
export class TimerList {
  private readonly loops: Entry[] = [];
  private readonly shots: Entry[] = [];
  private readonly byOwner = new Map<object, Set<Entry>>();
  private readonly dueShots: Entry[] = [];
  private pass = 0;
  private time = 0;
  private frame = 0;

  get count(): number {
    let count = 0;
    for (const entries of this.byOwner.values()) count += entries.size;
    return count;
  }

  once(ms: number, owner: object, handler: Handler, args = NO_ARGS): void {
    this.add({ owner, handler, args, due: this.time + Math.max(0, ms || 0), interval: 0, byFrame: false });
  }

  loop(ms: number, owner: object, handler: Handler, args = NO_ARGS): void {
    const interval = Math.max(1, ms || 0);
    this.add({ owner, handler, args, due: this.time + interval, interval, byFrame: false });
  }

  frameOnce(frames: number, owner: object, handler: Handler, args = NO_ARGS): void {
    this.add({ owner, handler, args, due: this.frame + Math.max(0, frames || 0), interval: 0, byFrame: true });
  }

  frameLoop(frames: number, owner: object, handler: Handler, args = NO_ARGS): void {
    const interval = Math.max(1, Math.round(frames || 0));
    this.add({ owner, handler, args, due: this.frame + interval, interval, byFrame: true });
  }

  isWaiting(owner: object, handler: Handler): boolean {
    for (const entry of this.byOwner.get(owner) ?? []) if (entry.handler === handler) return true;
    return false;
  }

  clear(owner: object, handler: Handler): void {
    const entries = this.byOwner.get(owner);
    if (!entries) return;
    for (const entry of entries) if (entry.handler === handler) this.drop(entry);
  }

  clearAll(owner: object): void {
    const entries = this.byOwner.get(owner);
    if (!entries) return;
    for (const entry of entries) entry.gone = true;
    this.byOwner.delete(owner);
  }

  reset(): void {
    for (const entry of [...this.loops, ...this.shots]) entry.gone = true;
    this.loops.length = 0;
    this.shots.length = 0;
    this.byOwner.clear();
    this.time = 0;
    this.frame = 0;
  }

  update(time: number, frame: number): void {
    this.time = time;
    this.frame = frame;
    this.pass++;
    this.runShots();
    this.runLoops();
  }

  private runShots(): void {
    const { shots, dueShots } = this;
    let kept = 0;
    for (const entry of shots) {
      if (entry.gone) continue;
      if (entry.born < this.pass && this.isDue(entry)) dueShots.push(entry);
      else shots[kept++] = entry;
    }
    shots.length = kept;
    if (dueShots.length === 0) return;
    const running = dueShots.splice(0);
    running.sort((a, b) => this.momentOf(a) - this.momentOf(b));
    for (const entry of running) {
      if (entry.gone) continue;
      this.drop(entry);
      this.call(entry);
    }
  }

  private runLoops(): void {
    const { loops } = this;
    const length = loops.length;
    for (let i = 0; i < length; i++) {
      const entry = loops[i]!;
      if (entry.gone || entry.born === this.pass || !this.isDue(entry)) continue;
      const now = entry.byFrame ? this.frame : this.time;
      // A late loop keeps its rhythm, but missed calls aren't made up for.
      entry.due += entry.interval * Math.max(1, Math.ceil((now - entry.due) / entry.interval));
      this.call(entry);
    }
    let kept = 0;
    for (const entry of loops) if (!entry.gone) loops[kept++] = entry;
    loops.length = kept;
  }

  /** The time at which a timer was due, for sorting. Frame timers are due now; others may have been due a little earlier. */
  private momentOf(entry: Entry): number {
    return entry.byFrame ? this.time : entry.due;
  }

  private isDue(entry: Entry): boolean {
    return entry.due <= (entry.byFrame ? this.frame : this.time);
  }

  private call(entry: Entry): void {
    try {
      entry.handler.apply(entry.owner, entry.args as unknown[]);
    } catch (error) {
      report(error, 'A timer failed');
    }
  }

  private add(timer: Timer): void {
    const { owner, handler, args, due, interval, byFrame } = timer;
    this.clear(owner, handler);
    // Written out on purpose: copying with spread makes each frame five times as slow.
    const entry: Entry = { owner, handler, args, due, interval, byFrame, born: this.pass, gone: false };
    (interval ? this.loops : this.shots).push(entry);
    let entries = this.byOwner.get(owner);
    if (!entries) this.byOwner.set(owner, (entries = new Set()));
    entries.add(entry);
  }

  private drop(entry: Entry): void {
    entry.gone = true;
    const entries = this.byOwner.get(entry.owner);
    entries?.delete(entry);
    if (entries?.size === 0) this.byOwner.delete(entry.owner);
  }
}
