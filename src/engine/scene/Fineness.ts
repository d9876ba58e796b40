/** Shares of the full width and height. */
const STEPS = [1, 0.8, 0.64, 0.5] as const;
const COARSEST = STEPS.length - 1;
/** Fewer than forty frames a second. */
const LONG_MS = 25;
/** Something was built meanwhile, or the page was hidden. */
const PAUSE_MS = 250;
/** They're judged together: one that's long doesn't count. */
const FRAMES = 45;
/** After so long without trouble the picture gets finer; twice as long each time that this was too early. */
const SOON_MS = 10_000;
const LATE_MS = 160_000;
/** Less than this much shorter, and something else than drawing takes the time. */
const WORTH = 0.85;

/**
 * How finely scenes are drawn. While frames stay long the picture gets coarser, step by step, and finer again when there
 * seems to be room. What lies over a scene stays as sharp as ever.
 */
export class Fineness {
  /** Whoever compares pictures wants all of each, however long it takes. */
  isFixed = false;
  private step = 0;
  private lastDrawn = -Infinity;
  private lengths: number[] = [];
  /** How long frames were with the full picture. */
  private fullMs = 0;
  private patienceMs = SOON_MS;
  private triedAt = -Infinity;
  private nextTry = 0;
  /** Until then it isn't worth it. */
  private vainUntil = 0;

  get share(): number {
    return this.isFixed ? 1 : STEPS[this.step]!;
  }

  /** A scene is drawn now. */
  drawn(now: number): void {
    const ms = now - this.lastDrawn;
    // Another scene in the same frame.
    if (ms < 1) return;
    this.lastDrawn = now;
    if (ms > PAUSE_MS) return;
    this.lengths.push(ms);
    if (this.lengths.length < FRAMES) return;
    const usual = this.lengths.sort((a, b) => a - b)[FRAMES >> 1]!;
    this.lengths = [];
    if (usual > LONG_MS) this.getCoarser(usual, now);
    else if (this.step > 0 && now >= this.nextTry) this.getFiner(now);
  }

  private getCoarser(usual: number, now: number): void {
    if (now < this.vainUntil) return;
    if (this.step === 0) this.fullMs = usual;
    if (now - this.triedAt < SOON_MS) this.patienceMs = Math.min(LATE_MS, this.patienceMs * 2);
    this.nextTry = now + this.patienceMs;
    if (this.step < COARSEST) {
      this.step++;
    } else if (usual > this.fullMs * WORTH) {
      this.step = 0;
      this.vainUntil = now + LATE_MS;
    }
  }

  private getFiner(now: number): void {
    this.step--;
    this.triedAt = now;
    this.nextTry = now + this.patienceMs;
  }
}

export const fineness = new Fineness();
