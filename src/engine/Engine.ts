import { clock, setWallClock } from './time/clock.ts';
import { timer, wallTimer } from './time/timer.ts';
import { tween } from './time/tween.ts';
import { report } from './core/report.ts';
import { onNextFrame } from './host/screen.ts';

/**
 * What joins a frame beside timers and tweens, in this order:
 * scene: animators, scripts and particles of the 3D scenes, not while the game is paused
 * layout: sizes and places that changed are settled, once for all changes of the frame
 * draw: the picture is drawn
 */
type Phase = 'scene' | 'layout' | 'draw';

/** After a long absence the game goes on where it stood instead of racing through the missed time. */
const LONGEST_FRAME_MS = 1000;

class Engine {
  private readonly phases: Record<Phase, Set<(delta: number) => void>> = { scene: new Set(), layout: new Set(), draw: new Set() };
  private lastFrame = 0;
  private steppedNow: number | undefined;
  /** The display's frames pass by; only `step` moves the game. */
  isHeld = false;

  addToFrame(phase: Phase, run: (delta: number) => void): void {
    this.phases[phase].add(run);
  }

  /** Runs with the display from now on. */
  run(): void {
    this.lastFrame = performance.now();
    const frame = (now: number) => {
      onNextFrame(frame);
      const ms = Math.min(LONGEST_FRAME_MS, Math.max(0, now - this.lastFrame));
      this.lastFrame = now;
      // The browser says when the frame was due; by now it may be some milliseconds later.
      if (!this.isHeld) this.frame(ms, true, clock.now() - (performance.now() - now));
    };
    onNextFrame(frame);
  }

  /** From now on time moves only by `step`: both clocks, from the given Unix time. */
  useSteppedTime(startNow: number): void {
    this.steppedNow = startNow;
    setWallClock(() => this.steppedNow!);
  }

  /** One frame by hand. Without a picture it's fast enough for whole matches. */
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
