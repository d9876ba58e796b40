import { globals } from '../engine/host/page.ts';
import { storage } from '../engine/host/storage.ts';
import { stage } from '../engine/stage/stage.ts';
import { GameConst } from '../shell/GameConst.ts';
import { StageSize } from '../shell/pages/StageSize.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { PrivacyViewUI } from '../ui/view/PrivacyViewUI.ts';
import { LegalText } from './PrivacyView2.ts';

const CONSENT = '222222222';

/** Asks for consent before the game loads. */
export class PrivacyView extends PrivacyViewUI {
  override onAwake(): void {
    super.onAwake();
    const share = stage.width / stage.height / (StageSize.width / StageSize.height);
    if (share < 1) this.contentView.scale(share, share);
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

  /** Pages may close only windows that they have opened; elsewhere nothing happens. */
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
