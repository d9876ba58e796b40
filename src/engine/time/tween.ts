import { report } from '../core/report.ts';
import { Ease } from './ease.ts';

type Numbers<T> = { [K in keyof T]?: number };

interface HowMoved {
  ease?: Ease;
  delayMs?: number;
  /** Called after each change of the values, also the last one. */
  onUpdate?: () => void;
  onEnd?: () => void;
}

/** A running animation of an object's number fields. */
export interface Tween {
  readonly target: object;
  readonly isRunning: boolean;
}

class Change implements Tween {
  elapsed: number;
  isRunning = true;
  private keys: string[] = [];
  private from: number[] = [];
  private change: number[] = [];
  private hasBegun = false;

  constructor(
    readonly target: Record<string, number>,
    private readonly end: Record<string, number>,
    private readonly ms: number,
    private readonly how: HowMoved,
  ) {
    this.elapsed = -Math.max(0, how.delayMs ?? 0);
  }

  /** The start values are read after the delay, because another tween may change them until then. */
  private begin(): void {
    this.hasBegun = true;
    this.keys = Object.keys(this.end);
    this.from = this.keys.map(key => this.target[key] ?? 0);
    this.change = this.keys.map((key, i) => this.end[key]! - this.from[i]!);
  }

  step(delta: number): void {
    this.elapsed += delta;
    if (this.elapsed < 0) return;
    if (!this.hasBegun) this.begin();
    const { ease = Ease.linearNone, onUpdate, onEnd } = this.how;
    const isOver = this.elapsed >= this.ms;
    for (let i = 0; i < this.keys.length; i++) {
      const key = this.keys[i]!;
      this.target[key] = isOver ? this.end[key]! : ease(this.elapsed, this.from[i]!, this.change[i]!, this.ms);
    }
    onUpdate?.();
    if (!isOver || !this.isRunning) return;
    this.isRunning = false;
    onEnd?.();
  }
}

/** Animates number fields in game time. A target can have several tweens at the same time. */
class Tweens {
  private list: Change[] = [];

  get count(): number {
    return this.list.reduce((count, change) => count + Number(change.isRunning), 0);
  }

  to<T extends object>(target: T, values: Numbers<T>, ms: number, how: HowMoved = {}): Tween {
    const change = new Change(target as Record<string, number>, values as Record<string, number>, Math.max(0, ms), how);
    this.list.push(change);
    return change;
  }

  /** Animates from `values` to the present values of the fields. */
  from<T extends object>(target: T, values: Numbers<T>, ms: number, how: HowMoved = {}): Tween {
    const fields = target as Record<string, number>;
    const end = Object.fromEntries(Object.keys(values).map(key => [key, fields[key] ?? 0]));
    Object.assign(target, values);
    return this.to(target, end as Numbers<T>, ms, how);
  }

  /** Stops a tween where it is, without calling `onEnd`. */
  clear(tween: Tween): void {
    (tween as Change).isRunning = false;
  }

  clearAll(target: object): void {
    for (const change of this.list) if (change.target === target) change.isRunning = false;
  }

  update(delta: number): void {
    const { list } = this;
    const length = list.length;
    for (let i = 0; i < length; i++) {
      const change = list[i]!;
      if (!change.isRunning) continue;
      try {
        change.step(delta);
      } catch (error) {
        change.isRunning = false;
        report(error, 'A tween failed');
      }
    }
    let kept = 0;
    for (const change of list) if (change.isRunning) list[kept++] = change;
    list.length = kept;
  }

  reset(): void {
    for (const change of this.list) change.isRunning = false;
    this.list = [];
  }
}

export const tween = new Tweens();
