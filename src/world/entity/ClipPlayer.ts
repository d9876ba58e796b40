import type { Animator } from '../../engine/scene/Animator.ts';
import { clock } from '../../engine/time/clock.ts';
import { timer } from '../../engine/time/timer.ts';
import { timeOnce } from '../../engine/time/waits.ts';

/** Length of the cross-fade, as a share of the new clip. */
const FADE = 0.1;

export interface HowPlayed {
  /** If false, the figure changes to the clip's first pose at once. */
  crossFade?: boolean;
  /** Starts the clip again if it already plays. */
  restart?: boolean;
  speed?: number;
  /** Called at the clip's end, unless another clip with `onEnd` has started before. */
  onEnd?: () => void;
}

/** Plays a figure's clips. A clip that already plays isn't restarted. */
export class ClipPlayer {
  animator: Animator | null = null;
  /** The clip that was last requested. */
  curAniName: string | null = null;
  private beganAt = 0;

  /** The clip ends after `ms`, whatever its speed. */
  play(name: string, { crossFade = true, restart = false, speed = 1, onEnd }: HowPlayed = {}, ms = 0): void {
    if (!this.animator) return;
    this.animator.speed = speed;
    if (name === this.curAniName && !restart) return;
    this.curAniName = name;
    this.beganAt = clock.currTimer;
    // Starts at the end of the frame, so that only the last of several requests in one frame counts.
    timer.callLater(this, this.start, [name, crossFade, ms, onEnd]);
  }

  /**
   * Continues the clip at the point that it would have reached by now: an animator that was switched off starts again in
   * its first pose.
   */
  resume(): void {
    const { animator, curAniName: name } = this;
    const length = name ? animator?.getClipLength(name) : undefined;
    if (length) animator!.play(name!, ((clock.currTimer - this.beganAt) * animator!.speed) / length);
  }

  /** Cancels starts and calls of `onEnd` that are still pending. */
  end(): void {
    timer.clearAll(this);
    this.animator = null;
  }

  private start(name: string, crossFade: boolean, ms: number, onEnd?: () => void): void {
    if (!this.animator) return;
    if (crossFade) this.animator.crossFade(name, FADE);
    else this.animator.play(name);
    if (!onEnd) return;
    timer.clearAll(this);
    void timeOnce(ms, this).then(onEnd);
  }
}
