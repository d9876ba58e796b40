import { UserData } from '../../services/UserData.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { DrawEmoViewUI } from '../../ui/view/DrawEmoViewUI.ts';
import { bindShine } from '../bindShine.ts';
import { fitContent } from '../fitContent.ts';
import { watchFilm } from '../watchFilm.ts';
import type { ItemIdNum } from './DivinationGame.ts';

/** The devil wants to take all prizes. The player can send it away once a day for free, and after that for a rewarded video. */
export class DrawEmoView extends DrawEmoViewUI {
  declare dataSource: { data?: readonly ItemIdNum[]; closeCb?: () => void } | undefined;

  override onAwake(): void {
    fitContent(this, this.contentView);
    this.refreshBtn();
    bindShine(this, this.killemo_btn, this.onKillemo_btn);
    bindShine(this, this.killemo_Vediobtn, this.onKillemo_btn);
    this.regClick(this.back_btn, this.onYesGiveUp);
  }

  refreshBtn(): void {
    const isFree = UserData.instance.firstEmo;
    this.killemo_btn.visible = isFree;
    this.killemo_Vediobtn.visible = !isFree;
  }

  onKillemo_btn(): void {
    if (UserData.instance.firstEmo) {
      UserData.instance.firstEmo = false;
      this.onKillDevil();
    } else {
      watchFilm(() => this.onKillDevil());
    }
  }

  onKillDevil(): void {
    this.dataSource?.closeCb?.();
    this.leave();
  }

  onYesGiveUp(): void {
    this.leave();
    UIMgr.closeUI(UIConfig.DrawStartView);
  }
}
