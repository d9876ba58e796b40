import type { Handler } from '../../engine/core/handler.ts';
import { pool } from '../../engine/core/pool.ts';
import { removeFrom } from '../../engine/core/removeFrom.ts';
import type { Ease } from '../../engine/time/ease.ts';
import { FrameTimer } from './FrameTimer.ts';

/** An easing function: from the elapsed share of a step to the share of its change. */
export type Progress = (p: number) => number;

export interface TweenOptions {
  /** Count frames instead of milliseconds. */
  frame?: boolean;
  /** Repeat the chain endlessly. */
  loop?: boolean;
  /** By default a tween returns to its pool at the end of its chain. If false, it waits for further steps. */
  once?: boolean;
  /** Called after every update. */
  frameCall?: Handler;
  /** Called after each update in which a step ended. */
  endCall?: Handler;
  /** The `this` of both callbacks. */
  frameObj?: object;
}

type Values = Record<string, unknown>;

/** What a step does. Repetitions and copies share this object, so a change always starts from the values of its first run. */
type Deed =
  | { type: 'to'; progress?: Progress; end: Record<string, number>; change?: Record<string, number> }
  | { type: 'set'; values: Values }
  | { type: 'wait' }
  | { type: 'call'; handler: Handler; owner: object | undefined; args: readonly unknown[] };

interface Step {
  startTime: number;
  endTime: number;
  deed: Deed;
}

interface Node {
  readonly numChildren?: number;
  getChildAt?(index: number): object | undefined;
}

const SIGN = 'LTween';

/** The property in which a target stores its running tweens. */
const LIST = `$${SIGN}`;
type Target = Record<string, unknown> & { [LIST]?: LTween[] };

/**
 * A chain of changes, assignments, pauses and calls on one object. It runs in real time: after the game was hidden, it
 * continues at the point that it would have reached by now.
 */
export class LTween {
  private $target?: Target;
  private $options: TweenOptions = {};
  private $curTime = 0;
  private $steps: Step[] = [];
  private $cSteps: Step[] = [];
  private $needCopy = true;
  private $timer?: FrameTimer;

  /** Starts a tween in addition to those that the target has. */
  static get(target: object, options: TweenOptions = {}): LTween {
    const tween = pool.create(SIGN, () => new LTween());
    tween.begin(target as Target, options);
    return tween;
  }

  /** Starts a tween and stops all others of the target. */
  static once(target: object, options?: TweenOptions): LTween {
    LTween.clear(target);
    return LTween.get(target, options);
  }

  static clear(target: object | null | undefined): void {
    const tweens = (target as Target | undefined)?.[LIST];
    for (const tween of [...(tweens ?? [])]) tween.clear();
  }

  /** Stops the tweens of a node and of all below it. */
  static clearAll(node: (object & Node) | null | undefined): void {
    if (!node) return;
    LTween.clear(node);
    for (let i = 0; i < (node.numChildren ?? 0); i++) LTween.clearAll(node.getChildAt!(i));
  }

  static turnEase(ease: Ease): Progress {
    return p => ease(p, 0, 1, 1);
  }

  to(end: Record<string, number>, duration: number, progress?: Progress): this {
    if (!(duration > 0)) return this.set(end);
    return this.add({ type: 'to', progress, end }, duration);
  }

  set(values: Values): this {
    return this.add({ type: 'set', values }, 0);
  }

  wait(duration: number): this {
    return duration > 0 ? this.add({ type: 'wait' }, duration) : this;
  }

  call(handler: Handler | null | undefined, owner?: object, args: readonly unknown[] = []): this {
    return handler ? this.add({ type: 'call', handler, owner, args }, 0) : this;
  }

  /** Appends copies of the last `last` steps, or of all steps. */
  repeat(times: number, last?: number): this {
    if (!this.$timer) return this;
    const chain = this.$needCopy ? this.$steps : [...this.$cSteps, ...this.$steps];
    const count = last !== undefined && last > 0 && last <= chain.length ? last : chain.length;
    const steps = chain.slice(chain.length - count);
    for (let i = 0; i < times; i++) for (const step of steps) this.add(step.deed, step.endTime - step.startTime);
    return this;
  }

  stop(): this {
    this.$timer?.stop();
    return this;
  }

  resume(): this {
    this.$timer?.start();
    return this;
  }

  clear(): void {
    if (!this.$timer) return;
    const target = this.$target!;
    const tweens = target[LIST] ?? [];
    removeFrom(tweens, this);
    if (tweens.length === 0) delete target[LIST];
    this.$timer.clear();
    this.$timer = undefined;
    this.$target = undefined;
    this.$options = {};
    this.$steps = [];
    this.$cSteps = [];
    pool.give(SIGN, this);
  }

  private begin(target: Target, options: TweenOptions): void {
    (target[LIST] ??= []).push(this);
    this.$target = target;
    this.$options = options;
    this.$curTime = 0;
    this.$needCopy = true;
    this.$timer = new FrameTimer(this.update, this, 1, false, true);
  }

  private add(deed: Deed, duration: number): this {
    const startTime = this.$curTime;
    this.$curTime += duration;
    this.$steps.push({ startTime, endTime: this.$curTime, deed });
    this.$timer?.start();
    return this;
  }

  private update(): void {
    if (this.$needCopy) {
      this.$cSteps = [...this.$steps];
      this.$needCopy = false;
    }
    const timer = this.$timer!;
    const { frameCall, endCall, frameObj, frame } = this.$options;
    const now = frame ? timer.runCount : timer.runTime;
    const ended = this.runSteps(now);
    // A step may have returned this tween to its pool, where it can already be in use again.
    if (this.$timer !== timer) return;
    if (ended > 0) {
      endCall?.call(frameObj);
      if (this.$timer !== timer) return;
      this.$steps.splice(0, ended);
    }
    frameCall?.call(frameObj);
    if (this.$timer === timer && this.$steps.length === 0) this.end(timer);
  }

  /** Runs all steps that are due, in order. Returns how many have ended. */
  private runSteps(now: number): number {
    const timer = this.$timer;
    let ended = 0;
    for (const step of [...this.$steps]) {
      if (step.startTime > now) break;
      this.run(step, now);
      if (this.$timer !== timer) return ended;
      if (step.endTime <= now) ended++;
    }
    return ended;
  }

  private run({ deed, startTime, endTime }: Step, now: number): void {
    const target = this.$target!;
    switch (deed.type) {
      case 'to': {
        const share = Math.min((now - startTime) / (endTime - startTime), 1);
        const p = deed.progress ? deed.progress(share) : share;
        deed.change ??= changes(target, deed.end);
        for (const [key, change] of Object.entries(deed.change)) target[key] = share === 1 ? deed.end[key] : deed.end[key]! - change * (1 - p);
        break;
      }
      case 'set':
        Object.assign(target, deed.values);
        break;
      case 'call':
        deed.handler.apply(deed.owner, deed.args as unknown[]);
        break;
    }
  }

  private end(timer: FrameTimer): void {
    const { loop, once } = this.$options;
    if (loop) {
      timer.reset();
      this.$steps = [...this.$cSteps];
    } else if (once !== false) {
      this.clear();
    } else {
      this.$needCopy = true;
      this.$curTime = 0;
      timer.stop();
      timer.reset();
    }
  }
}

/** The difference to the end value, for each property. Properties that the target doesn't have are ignored. */
function changes(target: Target, end: Record<string, number>): Record<string, number> {
  const present = Object.keys(end).filter(key => target[key] !== undefined && target[key] !== null);
  return Object.fromEntries(present.map(key => [key, end[key]! - (target[key] as number)]));
}
