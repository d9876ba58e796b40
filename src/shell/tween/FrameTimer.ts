import type { Handler } from '../../engine/core/handler.ts';
import { clock } from '../../engine/time/clock.ts';
import { timer } from '../../engine/time/timer.ts';

/** Calls a function in each frame while it's running. Counts the calls and the real time. */
export class FrameTimer {
  private $running = false;
  private $runTime = 0;
  private $lastTime = clock.now();
  private $runCount = 0;
  private $awaitTime?: number;

  constructor(
    private $call: Handler | undefined,
    private $thisObj: object | undefined,
    interval = 1,
    byTime = false,
    startStopped = false,
  ) {
    if (!startStopped) this.start();
    if (byTime) timer.loop(interval, this, this.update);
    else timer.frameLoop(interval, this, this.update);
  }

  get running(): boolean {
    return this.$running;
  }

  get runCount(): number {
    return this.$runCount;
  }

  /** The time that it has been running, in milliseconds, without pauses. */
  get runTime(): number {
    return this.$runTime + (this.$running ? clock.now() - this.$lastTime : 0);
  }

  update(): void {
    if (this.$running) {
      this.$runCount++;
      this.$call?.call(this.$thisObj);
    } else if (this.$awaitTime !== undefined && clock.now() >= this.$awaitTime) {
      this.start();
    }
  }

  start(): void {
    if (this.$running) return;
    this.$lastTime = clock.now();
    this.$running = true;
    this.$awaitTime = undefined;
  }

  stop(): void {
    if (!this.$running) return;
    const now = clock.now();
    this.$runTime += now - this.$lastTime;
    this.$lastTime = now;
    this.$running = false;
    this.$awaitTime = undefined;
  }

  /** Pauses for this many milliseconds. */
  await(ms: number): void {
    if (ms > 0) {
      this.stop();
      this.$awaitTime = clock.now() + ms;
    } else {
      this.start();
    }
  }

  reset(): void {
    this.$runTime = 0;
    this.$runCount = 0;
    this.$lastTime = clock.now();
  }

  clear(): void {
    timer.clear(this, this.update);
    this.$call = undefined;
    this.$thisObj = undefined;
  }
}
