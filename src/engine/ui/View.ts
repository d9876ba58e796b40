import type { FrameAnimation } from '../layout/FrameAnimation.ts';
import { Box } from './Box.ts';
import { OwnTimers } from './OwnTimers.ts';

/** A screen, a popup or a widget with a life of its own. Its layout is whole when the constructor returns. */
export class View extends Box {
  /** What the opener hands over, before the view wakes. */
  dataSource: unknown = undefined;
  /** Timers that end with the view. */
  readonly timer = new OwnTimers();
  animations: FrameAnimation[] = [];
  #isAwake = false;
  #isEnabled = false;
  #isClosed = false;

  /** Takes the view off for good; its close hook runs once. Whoever closed it may destroy it. */
  close(): void {
    if (this.#isClosed) return;
    this.#isClosed = true;
    this.removeSelf();
    this.attempt(this.onClosed);
    this.attempt(this.endClosed);
  }

  /** Once, inside the call that first puts the view on the stage. */
  onAwake(): void {}

  /** Each time the view is on the stage and active with all its parents. */
  onEnable(): void {}

  onDisable(): void {}

  /** What a view undoes when it's closed. */
  onClosed(): void {}

  /** For base classes: after the view's own hook. */
  protected endClosed(): void {}

  protected override onPresence(): void {
    if (this.isLive && !this.#isAwake) {
      this.#isAwake = true;
      this.attempt(this.onAwake);
    }
    // A view may close itself as soon as it wakes.
    if (this.isLive === this.#isEnabled) return;
    this.#isEnabled = this.isLive;
    this.attempt(this.isLive ? this.onEnable : this.onDisable);
  }

  protected override release(): void {
    for (const animation of this.animations) animation.clear();
    this.animations.length = 0;
    this.timer.end();
  }
}
