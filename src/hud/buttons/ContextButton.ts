import type { Handler } from '../../engine/core/handler.ts';
import type { FrameAnimation } from '../../engine/layout/FrameAnimation.ts';
import type { Box } from '../../engine/ui/Box.ts';
import type { Image } from '../../engine/ui/Image.ts';
import type { PointerEvent2D } from '../../engine/ui/UIEvent.ts';
import { View } from '../../engine/ui/View.ts';
import { addPress } from '../../shell/pages/clicks.ts';
import { answerPress } from './answerPress.ts';
import type { Shine } from './DcBtn_efUI.ts';
import { PopIn } from './PopIn.ts';

const DIM = 0.35;

/**
 * A button for one action, which is only visible while the action is possible. `showBtn` may be called in each frame.
 */
export class ContextButton extends View {
  declare readonly btn: Box;
  declare readonly sign: Image;
  declare readonly shine_ani: Shine;
  declare readonly ani1: FrameAnimation;
  private readonly popIn = new PopIn(this);
  private deed?: { tap: Handler; owner: object; args: readonly unknown[] };

  override onAwake(): void {
    addPress(this.btn, this.press, this);
    answerPress(this.btn, this);
  }

  showBtn(isShown: boolean): void {
    this.popIn.show(isShown);
  }

  /** Makes the button faint while a tap would be refused. */
  setDim(isDim: boolean): void {
    this.sign.alpha = isDim ? DIM : 1;
    this.shine_ani.alpha = isDim ? 0 : 1;
  }

  /** Hides the button. Its action stays bound. */
  resetBtnState(): void {
    this.popIn.show(false);
  }

  bindClick(tap: Handler, owner: object, args: readonly unknown[] = []): void {
    this.deed = { tap, owner, args };
  }

  removeClick(): void {
    this.deed = undefined;
  }

  private press(event: PointerEvent2D): void {
    this.deed?.tap.apply(this.deed.owner, [...this.deed.args, event]);
  }
}
