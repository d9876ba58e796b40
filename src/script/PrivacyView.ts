import { globals } from '../engine/host/page.ts';
import { storage } from '../engine/host/storage.ts';
import { GameConst } from '../shell/GameConst.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { PrivacyViewUI } from '../ui/view/PrivacyViewUI.ts';
import { fitContent } from './fitContent.ts';
import { LegalText } from './PrivacyView2.ts';

const CONSENT = '222222222';

/** Asks for consent before the game loads. */
export class PrivacyView extends PrivacyViewUI {
  override onAwake(): void {
    fitContent(this, this.contentView);
    this.regClick(this.btn_makeSure, this.onMakeSure);
    this.regClick(this.btn_channel, this.onChannel);
    this.regClick(this.lab_detail, this.onDetail);
    this.regClick(this.lab_use, this.onDetail1);
  }

  onMakeSure(): void {
    UIMgr.closeUI(UIConfig.PrivacyView);
    UIMgr.openUI(UIConfig.LoadingView);
    storage.set(`${GameConst.uniStorageHead}isShowPrivacy`, CONSENT);
  }

  /** Browsers only let a page close windows that it has opened itself; otherwise nothing happens. */
  onChannel(): void {
    (globals['close'] as (() => void) | undefined)?.();
  }

  onDetail(): void {
    UIMgr.openUI(UIConfig.PrivacyView2, { type: LegalText.policy });
  }

  onDetail1(): void {
    UIMgr.openUI(UIConfig.PrivacyView2, { type: LegalText.agreement });
  }
}
