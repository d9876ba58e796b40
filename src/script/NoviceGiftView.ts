import { NoviceGiftViewUI } from '../ui/view/NoviceGiftViewUI.ts';
import { fitContent } from './fitContent.ts';

/** The dialog for entering a gift code. No codes are given out yet. */
export class NoviceGiftView extends NoviceGiftViewUI {
  override onAwake(): void {
    fitContent(this, this.box_getGift);
    this.regClick(this.btn_close, this.leave);
  }
}
