import { SoundMgr } from '../../shell/SoundMgr.ts';
import { PopIn } from './PopIn.ts';
import { AttkBtnUI, CallBtnUI, roleSelfSkillUI, SkillBtnUI, TractionBtnUI, TransferBtnUI } from './skillButtonsUI.ts';

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'script/component/AttkBtn': AttkBtn;
    'script/component/CallBtn': CallBtn;
    'script/component/SkillBtn': SkillBtn;
    'script/component/TractionBtn': TractionBtn;
    'script/component/TransferBtn': TransferBtn;
    'script/component/roleSelfSkill': roleSelfSkill;
  }
}

/** The hunter strikes. */
export class AttkBtn extends AttkBtnUI {
  protected override readonly canBeFreed = false;
  private readonly popIn = new PopIn(this);

  override showBtn(isShown: boolean): void {
    this.popIn.show(isShown);
  }
}

/** The hunter calls its minion. It may take a while until one comes, so the bell rests in any case. */
export class CallBtn extends CallBtnUI {
  protected override readonly canBeFreed = false;
  protected override readonly alwaysRests = true;
  private readonly popIn = new PopIn(this);

  override showBtn(isShown: boolean): void {
    this.popIn.show(isShown);
  }
}

/** The hunter tows whom it has struck down. */
export class TractionBtn extends TractionBtnUI {}
/** The hunter makes a servant of a fallen hider. */
export class TransferBtn extends TransferBtnUI {}

/** What the figure was given: a hunter's gift, a hider's sprint. Something may put it out of use. */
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

/** What only this hider can do. */
export class roleSelfSkill extends roleSelfSkillUI {
  override resetBtnState(): void {
    super.resetBtnState();
    this.skillIcon.skin = '';
  }

  protected override soundPress(): void {
    SoundMgr.instance.playSoundByName('skillButtonHider');
  }
}
