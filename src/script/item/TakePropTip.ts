import { bindShine } from '../bindShine.ts';
import { fitContent } from '../fitContent.ts';
import { TakePropTipUI } from '../../ui/item/TakePropTipUI.ts';

/** Asks whether to start the match without props, or to go back and choose some. */
export class TakePropTip extends TakePropTipUI {
  declare dataSource: { fuc: (isEntering: boolean) => void };

  override onAwake(): void {
    fitContent(this, this.noneTips);
    bindShine(this, this.enterGame, () => this.answer(true), { locksInput: false });
    bindShine(this, this.selectProp, () => this.answer(false), { locksInput: false });
  }

  private answer(isEntering: boolean): void {
    const { fuc } = this.dataSource;
    this.leave();
    fuc(isEntering);
  }
}
