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
  #isClosed = false;

  /** Takes the view off for good; its close hook runs once. Whoever closed it may destroy it. */
  close(): void {
    if (this.#isClosed) return;
    this.#isClosed = true;
    this.removeSelf();
    this.attempt(this.onClosed);
  }

  /** Once, inside the call that first puts the view on the stage. */
  onAwake(): void {}

  /** Each time the view is on the stage and active with all its parents. */
  onEnable(): void {}

  onDisable(): void {}

  onClosed(): void {}

  protected override onPresence(isLive: boolean): void {
    if (!isLive) return this.attempt(this.onDisable);
    if (!this.#isAwake) {
      this.#isAwake = true;
      this.attempt(this.onAwake);
    }
    if (!this.destroyed) this.attempt(this.onEnable);
  }

  protected override release(): void {
    for (const animation of this.animations) animation.clear();
    this.animations.length = 0;
    this.timer.end();
  }
}
