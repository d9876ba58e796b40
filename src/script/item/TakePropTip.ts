import { UIEvent } from '../../engine/ui/UIEvent.ts';
import { fitContent } from '../fitContent.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { TakePropTipUI } from '../../ui/item/TakePropTipUI.ts';

declare module '../../shell/UIConfig.ts' {
  interface Screens {
    'script/item/TakePropTip': TakePropTip;
  }
}

/** Asks whether to start the match without props, or to go back and choose some. */
export class TakePropTip extends TakePropTipUI {
  declare dataSource: { fuc: (isEntering: boolean) => void };

  override onAwake(): void {
    fitContent(this, this.noneTips);
    this.enterGame.on(UIEvent.DOWN, this, UIMgr.ButtonSaoGuangAni, [this.enterGame, () => this.answer(true)]);
    this.selectProp.on(UIEvent.DOWN, this, UIMgr.ButtonSaoGuangAni, [this.selectProp, () => this.answer(false)]);
  }

  private answer(isEntering: boolean): void {
    const { fuc } = this.dataSource;
    this.leave();
    fuc(isEntering);
  }
}
