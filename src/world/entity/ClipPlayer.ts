import type { Animator } from '../../engine/scene/Animator.ts';
import { clock } from '../../engine/time/clock.ts';
import { timer } from '../../engine/time/timer.ts';

/** Of the new clip: how long it takes to pass softly from the one before. */
const FADE = 0.1;

/** Plays a figure's clips. One that already plays goes on. */
export class ClipPlayer {
  animator: Animator | null = null;
  /** The clip asked for last. */
  curAniName: string | null = null;
  private beganAt = 0;

  /**
   * `offset` is a share of the clip. With `waitMs` the answer comes so long after the start, unless another such wait
   * has begun by then: then never.
   */
  play(name: string, crossFade: boolean, offset: number, waitMs: number | null, force: boolean, speed: number): Promise<void> | undefined {
    if (!this.animator) return undefined;
    this.animator.speed = speed;
    if (name === this.curAniName && !force) return undefined;
    this.curAniName = name;
    this.beganAt = clock.currTimer;
    // At the end of the frame: of several orders in one frame the last one counts.
    if (waitMs !== null) return new Promise(resolve => timer.callLater(this, this.start, [name, crossFade, offset, waitMs, resolve]));
    timer.callLater(this, this.start, [name, crossFade, offset]);
    return undefined;
  }

  /** The figure was out of sight, and stands as at first: the clip goes on where it would be by now. */
  resume(): void {
    const { animator, curAniName: name } = this;
    const length = name ? animator?.getClipLength(name) : undefined;
    if (length) animator!.play(name!, 0, ((clock.currTimer - this.beganAt) * animator!.speed) / length);
  }

  /** The figure is gone: what was ordered in this frame never starts, and nobody hears of an end. */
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
