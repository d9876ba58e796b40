/** Milliseconds that a computer has slept: in some browsers the counter then stands still. */
let slept = 0;

/** Not every host's own counter tells when it began. */
const countedFrom = performance.timeOrigin || Date.now() - performance.now();

/** Never runs back, whatever happens to the computer's date: waits and tweens go by it. */
function pageTime(): number {
  const counted = countedFrom + performance.now();
  if (Date.now() - counted - slept > 1000) slept = Date.now() - counted;
  return counted + slept;
}

/** Game time moves in these steps, so that equal waits end after equally many frames, however long the game has run. */
const STEPS_A_MS = 1024;

/** Where wall-clock time comes from. A stepped run puts a clock of its own here. */
let readWall: () => number = pageTime;

/**
 * The game's time and the wall's.
 *
 * Game time stands still while any reason to pause holds, and runs by `scale`. The wall clock always runs.
 */
class Clock {
  /** Milliseconds of game time. */
  currTimer = 0;
  /** Length of this frame in game milliseconds, not capped; 0 while paused. */
  delta = 0;
  /** Counts the frames that weren't paused. */
  currFrame = 0;
  /** When this frame began on the wall. */
  private began = 0;
  private speed = 1;
  private readonly reasons = new Set<string>();

  get scale(): number {
    return this.speed;
  }

  set scale(value: number) {
    this.speed = Math.max(0, value);
    if (this.speed === 0) this.pause('time scale');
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

  /** Game time when something happened on the wall that this frame hears of: a press between two frames, to the millisecond. */
  timeAt(wall: number): number {
    return this.isPaused ? this.currTimer : this.currTimer + (wall - this.began) * this.speed;
  }

  /** Begins a frame that lasted `ms` on the wall, up to `began`. Returns whether the game moves in it. */
  advance(ms: number, began = this.now()): boolean {
    this.began = began;
    if (this.isPaused) {
      this.delta = 0;
      return false;
    }
    this.delta = Math.round(ms * this.speed * STEPS_A_MS) / STEPS_A_MS;
    this.currTimer += this.delta;
    this.currFrame++;
    return true;
  }

  reset(): void {
    this.currTimer = 0;
    this.delta = 0;
    this.currFrame = 0;
    this.began = this.now();
    this.speed = 1;
    this.reasons.clear();
  }
}

export const clock = new Clock();

export function setWallClock(read: () => number): void {
  readWall = read;
}
