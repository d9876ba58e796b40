/** The time that the computer has been asleep, in milliseconds. Some browsers stop their counter meanwhile. */
let slept = 0;

/** Some hosts don't provide `timeOrigin`. */
const countedFrom = performance.timeOrigin || Date.now() - performance.now();

/** The real time, which never goes back even if the computer's clock is changed. Waits and animations depend on that. */
function pageTime(): number {
  const counted = countedFrom + performance.now();
  if (Date.now() - counted - slept > 1000) slept = Date.now() - counted;
  return counted + slept;
}

/** Game time is rounded to 1/1024 ms. So equal waits take the same number of frames, however long the game has been running. */
const STEPS_A_MS = 1024;

/** The source of real time. Simulated runs replace it. */
let readWall: () => number = pageTime;

/** Game time and real time. Game time stops while there is a reason to pause, and runs at the speed `scale`. Real time always continues. */
class Clock {
  /** Game time in milliseconds. */
  currTimer = 0;
  /** Length of this frame in game milliseconds; 0 while paused. */
  delta = 0;
  /** The number of frames, without those during a pause. */
  currFrame = 0;
  /** The real time at which this frame began. */
  private began = 0;
  private $scale = 1;
  private readonly reasons = new Set<string>();

  get scale(): number {
    return this.$scale;
  }

  set scale(value: number) {
    this.$scale = Math.max(0, value);
    if (this.$scale === 0) this.pause('time scale');
    else this.resume('time scale');
  }

  get isPaused(): boolean {
    return this.reasons.size > 0;
  }

  pause(reason: string): void {
    this.reasons.add(reason);
  }

  resume(reason: string): void {
    this.reasons.delete(reason);
  }

  /** Unix milliseconds. */
  now(): number {
    return readWall();
  }

  /** Converts a real time within this frame to game time, for example that of a press between two frames. */
  timeAt(wall: number): number {
    return this.isPaused ? this.currTimer : this.currTimer + (wall - this.began) * this.$scale;
  }

  /** Starts a frame that took `ms` of real time. Returns false during a pause. */
  advance(ms: number, began = this.now()): boolean {
    this.began = began;
    if (this.isPaused) {
      this.delta = 0;
      return false;
    }
    this.delta = Math.round(ms * this.$scale * STEPS_A_MS) / STEPS_A_MS;
    this.currTimer += this.delta;
    this.currFrame++;
    return true;
  }

  reset(): void {
    this.currTimer = 0;
    this.delta = 0;
    this.currFrame = 0;
    this.began = this.now();
    this.$scale = 1;
    this.reasons.clear();
  }
}

export const clock = new Clock();

export function setWallClock(read: () => number): void {
  readWall = read;
}
