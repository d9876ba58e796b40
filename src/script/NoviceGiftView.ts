import { NoviceGiftViewUI } from '../ui/view/NoviceGiftViewUI.ts';
import { fitContent } from './fitContent.ts';

declare module '../shell/UIConfig.ts' {
  interface Screens {
    'script/NoviceGiftView': NoviceGiftView;
  }
}

/** Where a gift's code will be taken. No code is given out yet. */
export class NoviceGiftView extends NoviceGiftViewUI {
  override onAwake(): void {
    fitContent(this, this.box_getGift);
    this.regClick(this.btn_close, this.leave);
  }
}
