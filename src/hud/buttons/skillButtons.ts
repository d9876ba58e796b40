import { SoundMgr } from '../../shell/SoundMgr.ts';
import { PopIn } from './PopIn.ts';
import { AttkBtnUI, CallBtnUI, roleSelfSkillUI, SkillBtnUI, TractionBtnUI, TransferBtnUI } from './skillButtonsUI.ts';

/** The hunter's normal attack. */
export class AttkBtn extends AttkBtnUI {
  protected override readonly canBeFreed = false;
  private readonly popIn = new PopIn(this);

  override showBtn(isShown: boolean): void {
    this.popIn.show(isShown);
  }
}

/** Calls the hunter's minion. The cooldown always starts, because it can take a while until a minion comes. */
export class CallBtn extends CallBtnUI {
  protected override readonly canBeFreed = false;
  protected override readonly alwaysRests = true;
  private readonly popIn = new PopIn(this);

  override showBtn(isShown: boolean): void {
    this.popIn.show(isShown);
  }
}

/** Ties a fallen hider to the hunter's rope. */
export class TractionBtn extends TractionBtnUI {}
/** Creates the circle that converts a fallen hider. */
export class TransferBtn extends TransferBtnUI {}

/** A hunter's special skill, or a hider's sprint. It can be blocked. */
export class SkillBtn extends SkillBtnUI {
  private stopSkill = false;

  OnStopSkill(isStopped: boolean): void {
    this.stopSkill = this.noSkillicon.visible = isStopped;
  }

  override resetBtnState(): void {
    super.resetBtnState();
    this.OnStopSkill(false);
  }

  protected override press(): void {
    if (!this.stopSkill) super.press();
  }
}

/** A hider's own special skill. */
export class roleSelfSkill extends roleSelfSkillUI {
  override resetBtnState(): void {
    super.resetBtnState();
    this.skillIcon.skin = '';
  }

  protected override soundPress(): void {
    SoundMgr.instance.playSoundByName('skillButtonHider');
  }
}
