/** The possible resolutions, as shares of the full width and height. */
const STEPS = [1, 0.8, 0.64, 0.5] as const;
const LOWEST = STEPS.length - 1;
/** A longer frame is too slow: that's less than 40 frames per second. */
const LONG_MS = 25;
/** Longer frames are ignored: something was being loaded, or the page was hidden. */
const PAUSE_MS = 250;
/** The number of frames that are judged together. Only their median counts. */
const FRAMES = 45;
/** The time without slow frames after which a higher resolution is tried. It's doubled each time that this was too early. */
const SOON_MS = 10_000;
const LATE_MS = 160_000;
/** If the lowest resolution doesn't shorten the frames to this share, drawing isn't the reason why they're slow. */
const WORTH = 0.85;

/**
 * Chooses the resolution of 3D scenes. It's reduced step by step while frames are slow, and increased again later. The 2D
 * layer always has the full resolution.
 */
export class AdaptiveResolution {
  /** Keeps the full resolution, for tools that compare screenshots. */
  isFixed = false;
  private step = 0;
  private lastDrawn = -Infinity;
  private lengths: number[] = [];
  /** The length of frames at full resolution. */
  private fullMs = 0;
  private patienceMs = SOON_MS;
  private triedAt = -Infinity;
  private nextTry = 0;
  /** Until this time the resolution isn't reduced, because it didn't help. */
  private uselessUntil = 0;

  get share(): number {
    return this.isFixed ? 1 : STEPS[this.step]!;
  }

  /** Call it whenever a scene is drawn. */
  drawn(now: number): void {
    const ms = now - this.lastDrawn;
    // Another scene was already drawn in this frame.
    if (ms < 1) return;
    this.lastDrawn = now;
    if (ms > PAUSE_MS) return;
    this.lengths.push(ms);
    if (this.lengths.length < FRAMES) return;
    const usual = this.lengths.sort((a, b) => a - b)[FRAMES >> 1]!;
    this.lengths = [];
    if (usual > LONG_MS) this.lower(usual, now);
    else if (this.step > 0 && now >= this.nextTry) this.raise(now);
  }

  private lower(usual: number, now: number): void {
    if (now < this.uselessUntil) return;
    if (this.step === 0) this.fullMs = usual;
    if (now - this.triedAt < SOON_MS) this.patienceMs = Math.min(LATE_MS, this.patienceMs * 2);
    this.nextTry = now + this.patienceMs;
    if (this.step < LOWEST) {
      this.step++;
    } else if (usual > this.fullMs * WORTH) {
      this.step = 0;
      this.uselessUntil = now + LATE_MS;
    }
  }

  private raise(now: number): void {
    this.step--;
    this.triedAt = now;
    this.nextTry = now + this.patienceMs;
  }
}

export const adaptiveResolution = new AdaptiveResolution();
