import { globals } from '../../engine/host/page.ts';
import { serverSettings } from '../../services/server/settings.ts';
import { platform } from '../../shell/platform/platform.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { OfficialAccountsViewUI } from '../../ui/item/OfficialAccountsViewUI.ts';
import { bindShine } from '../bindShine.ts';
import { bindBackButton } from './backButton.ts';

interface WechatRuntime {
  setClipboardData(options: { data: string; fail(): void }): void;
}

/** Copies the name of the official account to the clipboard, on hosts that allow it. */
export class OfficialAccountsView extends OfficialAccountsViewUI {
  override onAwake(): void {
    bindBackButton(this, this.btn_close, UIConfig.OfficialAccountsView);
    bindShine(this, this.copy_btn, this.copy, { locksInput: false });
  }

  private copy(): void {
    const fail = () => UIMgr.showTips('复制失败，请尝试扫码二维码关注');
    const wechat = platform().isWechat ? (globals['wx'] as WechatRuntime | undefined) : undefined;
    if (wechat) wechat.setClipboardData({ data: serverSettings()?.officialAccount ?? '', fail });
    else fail();
  }
}
