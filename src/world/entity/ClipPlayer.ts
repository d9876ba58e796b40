import type { Animator } from '../../engine/scene/Animator.ts';
import { clock } from '../../engine/time/clock.ts';
import { timer } from '../../engine/time/timer.ts';

/** Length of the cross-fade, as a share of the new clip. */
const FADE = 0.1;

/** Plays a figure's clips. A clip that already plays isn't restarted. */
export class ClipPlayer {
  animator: Animator | null = null;
  /** The clip that was last requested. */
  curAniName: string | null = null;
  private beganAt = 0;

  /**
   * `offset` is a share of the clip. With `waitMs` the returned promise resolves that long after the start, but never if
   * another such wait begins before.
   */
  play(name: string, crossFade: boolean, offset: number, waitMs: number | null, force: boolean, speed: number): Promise<void> | undefined {
    if (!this.animator) return undefined;
    this.animator.speed = speed;
    if (name === this.curAniName && !force) return undefined;
    this.curAniName = name;
    this.beganAt = clock.currTimer;
    // Starts at the end of the frame, so that only the last of several requests in one frame counts.
    if (waitMs !== null) return new Promise(resolve => timer.callLater(this, this.start, [name, crossFade, offset, waitMs, resolve]));
    timer.callLater(this, this.start, [name, crossFade, offset]);
    return undefined;
  }

  /**
   * Continues the clip at the point that it would have reached by now: an animator that was switched off starts again in
   * its first pose.
   */
  resume(): void {
    const { animator, curAniName: name } = this;
    const length = name ? animator?.getClipLength(name) : undefined;
    if (length) animator!.play(name!, 0, ((clock.currTimer - this.beganAt) * animator!.speed) / length);
  }

  /** Cancels starts and waits that are still pending; their promises never resolve. */
  end(): void {
    timer.clearAll(this);
    this.animator = null;
  }

  private start(name: string, crossFade: boolean, offset: number, waitMs?: number, resolve?: () => void): void {
    if (!this.animator) return;
    if (crossFade) this.animator.crossFade(name, FADE, 0, offset);
    else this.animator.play(name, 0, offset);
    if (!resolve) return;
    timer.clearAll(this);
    timer.once(waitMs!, this, resolve);
  }
}
