import { clock } from '../../engine/time/clock.ts';
import { timer } from '../../engine/time/timer.ts';
import type { Box } from '../../engine/ui/Box.ts';
import type { Label } from '../../engine/ui/Label.ts';
import type { PieImage } from '../../engine/ui/PieImage.ts';
import { View } from '../../engine/ui/View.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { addPress3 } from '../../shell/pages/clicks.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { showTimeLeft } from '../showTimeLeft.ts';
import { answerPress } from './answerPress.ts';

/** Returns true if the skill was used, which starts the cooldown. */
export type Use = () => boolean | void;

const NEVER = -1;

/**
 * A button with a cooldown. Meanwhile a dark disc over it disappears clockwise, and a label counts the seconds. The cooldown
 * goes on while the button is hidden.
 */
export class CoolingButton extends View {
  declare readonly btn: Box;
  declare readonly skillMask: PieImage;
  declare readonly time_txt: Label;
  /** In game time. */
  private lastUseTime = NEVER;
  private coolTime = 3000;
  private clickEvent?: Use;
  private coolTimeClickEvent?: () => void;
  /** Whether a developers' flag switches its cooldown off. */
  protected readonly canBeFreed: boolean = true;
  /** Whether the cooldown also starts when the skill wasn't used. */
  protected readonly alwaysRests: boolean = false;

  override onAwake(): void {
    addPress3(this.btn, this.press, this);
    answerPress(this.btn, this);
  }

  bindClick(use: Use, coolMs: number): void {
    this.clickEvent = use;
    this.coolTime = coolMs;
  }

  /** Called when the button is pressed during the cooldown. */
  bindInCoolTimeClick(tap: () => void): void {
    this.coolTimeClickEvent = tap;
  }

  removeClick(): void {
    this.clickEvent = this.coolTimeClickEvent = undefined;
  }

  showBtn(isShown: boolean): void {
    this.visible = isShown;
  }

  /** Unbinds the skill, ends the cooldown and hides the button. */
  resetBtnState(): void {
    this.removeClick();
    this.lastUseTime = NEVER;
    this.endRest();
    this.showBtn(false);
  }

  protected soundPress(): void {
    SoundMgr.instance.playBtnClick();
  }

  protected press(): void {
    if (this.canBeFreed && GameConst.debug_notSkillCd) this.lastUseTime = NEVER;
    if (this.lastUseTime !== NEVER && this.restLeft > 0) {
      this.coolTimeClickEvent?.();
      return;
    }
    const { clickEvent } = this;
    this.soundPress();
    if (!clickEvent || !(clickEvent() || this.alwaysRests)) return;
    this.lastUseTime = clock.currTimer;
    this.skillMask.visible = this.time_txt.visible = true;
    this.showRest();
    timer.frameLoop(1, this, this.showRest);
  }

  private get restLeft(): number {
    return this.coolTime - (clock.currTimer - this.lastUseTime);
  }

  private showRest(): void {
    const { restLeft, coolTime } = this;
    if (restLeft <= 0) return this.endRest();
    if (!this.visible) return;
    showTimeLeft(this, restLeft, coolTime);
  }

  private endRest(): void {
    timer.clear(this, this.showRest);
    this.skillMask.visible = this.time_txt.visible = false;
  }
}
