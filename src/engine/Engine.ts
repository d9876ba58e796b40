import { clock, setWallClock } from './time/clock.ts';
import { timer, wallTimer } from './time/timer.ts';
import { tween } from './time/tween.ts';
import { report } from './core/report.ts';
import { onNextFrame } from './host/screen.ts';

/**
 * The phases of a frame after timers and tweens, in this order:
 *     scene:  animators, scripts and particles of the 3D scenes; skipped while the game is paused
 *     layout: recalculates sizes and positions, once for all changes of the frame
 *     draw:   draws the picture
 */
type Phase = 'scene' | 'layout' | 'draw';

/** The longest step for one frame. After a long interruption the game continues where it was, instead of catching up. */
const LONGEST_FRAME_MS = 1000;

class Engine {
  private readonly phases: Record<Phase, Set<(delta: number) => void>> = { scene: new Set(), layout: new Set(), draw: new Set() };
  private lastFrame = 0;
  private steppedNow: number | undefined;
  /** If true, frames of the display are ignored and only `step` advances the game. */
  isHeld = false;

  addToFrame(phase: Phase, run: (delta: number) => void): void {
    this.phases[phase].add(run);
  }

  /** Starts the frame loop. */
  run(): void {
    this.lastFrame = performance.now();
    const frame = (now: number) => {
      onNextFrame(frame);
      const ms = Math.min(LONGEST_FRAME_MS, Math.max(0, now - this.lastFrame));
      this.lastFrame = now;
      // Timestamps count from the moment when the frame was due, which may be some milliseconds ago.
      if (!this.isHeld) this.frame(ms, true, clock.now() - (performance.now() - now));
    };
    onNextFrame(frame);
  }

  /** From now on only `step` advances the time, of both clocks. `startNow` is the Unix time to start with. */
  useSteppedTime(startNow: number): void {
    this.steppedNow = startNow;
    setWallClock(() => this.steppedNow!);
  }

  /** Runs one frame. Without drawing it's fast enough to simulate whole matches. */
  step(ms: number, isDrawn = true): void {
    if (this.steppedNow !== undefined) this.steppedNow += ms;
    this.frame(ms, isDrawn);
  }

  private frame(ms: number, isDrawn = true, began = clock.now()): void {
    wallTimer.update(clock.now(), 0);
    if (clock.advance(ms, began)) {
      timer.update(clock.currTimer, clock.currFrame);
      tween.update(clock.delta);
      this.join('scene');
    }
    timer.runLater();
    this.join('layout');
    if (isDrawn) this.join('draw');
  }

  private join(phase: Phase): void {
    for (const run of this.phases[phase]) {
      try {
        run(clock.delta);
      } catch (error) {
        report(error, `Part of the frame failed (${phase})`);
      }
    }
  }
}

export const engine = new Engine();
