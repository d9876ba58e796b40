import type { FrameAnimation } from '../layout/FrameAnimation.ts';
import { Box } from './Box.ts';
import { OwnTimers } from './OwnTimers.ts';

/** The base class of screens, popups and independent widgets. The layout is complete when the constructor returns. */
export class View extends Box {
  /** The data that was passed when the view was opened. Set before `onAwake`. */
  dataSource: unknown = undefined;
  /** Timers that end with the view. */
  readonly timer = new OwnTimers();
  animations: FrameAnimation[] = [];
  private $isAwake = false;
  private $isEnabled = false;
  private $isClosed = false;

  /** Closes the view for good. `onClosed` is called only once. */
  close(): void {
    if (this.$isClosed) return;
    this.$isClosed = true;
    this.removeSelf();
    this.attempt(this.onClosed);
    this.attempt(this.endClosed);
  }

  /** Called once, when the view is first added to the stage. */
  onAwake(): void {}

  /** Called each time the view is on the stage and it and all its parents are active. */
  onEnable(): void {}

  onDisable(): void {}

  /** Undoes everything that doesn't end by itself when the view is closed. */
  onClosed(): void {}

  /** For base classes: called after `onClosed`. */
  protected endClosed(): void {}

  protected override onPresence(): void {
    if (this.isLive && !this.$isAwake) {
      this.$isAwake = true;
      this.attempt(this.onAwake);
    }
    // The view may have closed itself in `onAwake`.
    if (this.isLive === this.$isEnabled) return;
    this.$isEnabled = this.isLive;
    this.attempt(this.isLive ? this.onEnable : this.onDisable);
  }

  protected override release(): void {
    for (const animation of this.animations) animation.clear();
    this.animations.length = 0;
    this.timer.end();
  }
}
