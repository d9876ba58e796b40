import { clock } from '../../engine/time/clock.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { SHADOW_PASS } from '../../services/config/knownGoods.ts';
import { UserData } from '../../services/UserData.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import { platform } from '../../shell/platform/platform.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { UseItemTipViewUI } from '../../ui/view/UseItemTipViewUI.ts';
import { fitContent } from '../fitContent.ts';
import { watchFilm } from '../watchFilm.ts';

const WECHAT_LIFT = -86;
const SKIN_DIGITS = 6;
const WATCHED = 1;
const USED = 2;

/** Asks whether to use a trial card or a pass. The screen that opened it then starts the trial. */
export class UseItemTipView extends UseItemTipViewUI {
  /** `suc` is called with 1 after a rewarded video, with 2 after an item was used. */
  declare dataSource: { targetSkinId: number; suc?: (code: number) => void };
  private readonly need = 1;

  private get useId(): number {
    return this.dataSource.targetSkinId;
  }

  override onAwake(): void {
    fitContent(this, this.contentView);
    this.regClick(this.btn_close, this.onClose);
    this.regClick(this.btn_Ok, this.onUse);
    this.regClick(this.btn_video, this.onVideo);
    GameUtils.showDialog(this.contentView, 0);
    GameUtils.showDialog(this.btn_close, 1);
    this.show();
  }

  private show(): void {
    const held = UserData.instance.getPropNum(this.useId);
    const isPass = this.useId === SHADOW_PASS;
    const skin = isPass ? undefined : ConfigMgr.instance.getSkinCfgById(String(this.useId).slice(0, SKIN_DIGITS));
    this.ItemName.text = ConfigMgr.instance.getGoodsLogicNameById(this.useId);
    this.icon.skin = ConfigMgr.instance.getGoodsImageUrlById(this.useId);
    this.lab_have.text = String(held);
    this.lab_use.text = String(this.need);
    if (platform().isWechat) this.contentView.centerY = WECHAT_LIFT;
    const isHeld = held >= this.need;
    this.box_use.visible = this.btn_Ok.visible = isHeld;
    if (isHeld) {
      this.try_get.visible = (skin?.ticketTryOutRewardNum ?? 0) > 0;
      this.try_tip.text = '使用体验卡可以获得角色碎片哦';
      return;
    }
    const isHunter = skin !== undefined && 'monsterID' in skin;
    this.btn_video.visible = platform().isWechat || !isHunter || skin.adTryOut;
    this.try_get.visible = !platform().isWechat && skin !== undefined && skin.adTryOut && skin.adTryOutRewardNum > 0;
  }

  private onUse(): void {
    const user = UserData.instance;
    // A pass isn't taken here but when the match starts.
    if (this.useId !== SHADOW_PASS) {
      if (user.getPropNum(this.useId) < this.need) return;
      user.reduceProp(this.useId, this.need);
    }
    this.finish(USED);
  }

  private onVideo(): void {
    const start = clock.now();
    watchFilm(() => {
      if (this.useId === SHADOW_PASS) {
        UserData.instance.addProp(SHADOW_PASS, 1);
        UserData.instance.resetTimeToThity(clock.now() - start);
      }
      this.finish(WATCHED);
    });
  }

  private finish(code: number): void {
    const { suc } = this.dataSource;
    this.onClose();
    suc?.(code);
  }

  private onClose(): void {
    SoundMgr.instance.playSoundByName('clickBack');
    this.leave();
  }
}
