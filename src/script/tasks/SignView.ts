import { timer } from '../../engine/time/timer.ts';
import { AndroidMgr } from '../../services/AndroidMgr.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { DailySignRow } from '../../services/config/rows/rewards.ts';
import { UmengPlatform } from '../../services/UmengPlatform.ts';
import { UserData } from '../../services/UserData.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import { platform } from '../../shell/platform/platform.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import type { signItemUI } from '../../ui/item/signItemUI.ts';
import { SignViewUI } from '../../ui/view/SignViewUI.ts';
import { fitContent } from '../fitContent.ts';

const LAST_DAY = 7;
const AD_SLOTS = [0, 1, 2, 3];
const ADS_GONE_MS = 100;

const OPEN = { ink: '#fefff1', outline: '#423b12' };
const CLOSED = { ink: '#f1fcff', outline: '#113850' };

/** The daily sign-in: a gift on each of seven days. Days without a visit don't count. */
export class SignView extends SignViewUI {
  declare dataSource: { closeCb?: () => void } | undefined;
  private readonly days = [this.d1, this.d2, this.d3, this.d4, this.d5, this.d6];

  override onAwake(): void {
    AndroidMgr.setBannerVisible(true);
    if (GameConst.signviewCp) AndroidMgr.showWW();
    GameConst.signviewCp = true;
    UIMgr.addBlurfliter(UIConfig.IndexView);
    fitContent(this, this.contentView);
    UmengPlatform.trackEvent('outside', { outside_in: '2' });
    this.UpdateUI();
    GameUtils.addClick(this.back_btn, this.onBack, this);
    GameUtils.showDialog(this.back_btn, 1);
    timer.once(ADS_GONE_MS, this, this.closeAD);
  }

  override onClosed(): void {
    this.dataSource?.closeCb?.();
  }

  UpdateUI(): void {
    const today = UserData.instance.getSignDay();
    const gifts = ConfigMgr.instance.getDailysignArrCfg();
    this.days.forEach((tile, i) => this.showDay(tile, i + 1, today, gifts[i]!));
    GameUtils.addClick(this.d7, () => this.checkedDay(LAST_DAY), this);
    this.d7.gray = UserData.instance.isSign(LAST_DAY);
  }

  /** Gives the gift of a day. It only counts as taken if the popup has opened, because the popup credits it. */
  checkedDay(day: number): void {
    const user = UserData.instance;
    // The day may have changed since the screen was drawn.
    const today = user.getSignDay();
    if (day > today) {
      UIMgr.showTips('还没到领取时间哦');
      return;
    }
    if (day < today || !user.canSign) {
      UIMgr.showTips('今日豪礼已经领取过了');
      return;
    }
    const { vip_goodsID: id, vip_number: num } = ConfigMgr.instance.getDailysignArrCfg()[day - 1]!;
    const popup = UIMgr.openUI(UIConfig.GetRewardView, { arr: [{ num, id }] });
    if (!popup) return;
    user.addSign(day);
    popup.setCloseCall(this.UpdateUI, this);
  }

  private showDay(tile: InstanceType<typeof signItemUI>, day: number, today: number, { vip_name, vip_goodsID, vip_number, alonePossessIcon }: DailySignRow): void {
    const isTaken = UserData.instance.isSign(day);
    const isOpen = day === today && !isTaken;
    tile.bg.skin = `commercializeIV/sign_in_floor_${isOpen ? 2 : 1}.png`;
    tile.day.skin = `commercializeIV/sign_in_digit_${isOpen ? 2 : 1}.png`;
    tile.day.value = day;
    tile.bgMask.visible = isTaken;
    tile.next.visible = day === today + 1;
    tile.reward.skin = alonePossessIcon ? `commercializeIV/${alonePossessIcon}` : ConfigMgr.instance.getGoodsImageUrlById(vip_goodsID);
    tile.rewardName.text = vip_name;
    tile.rewardNum.text = `×${vip_number}`;
    const { ink, outline } = day === today ? OPEN : CLOSED;
    for (const label of [tile.rewardName, tile.rewardNum]) Object.assign(label, { color: ink, strokeColor: outline });
    GameUtils.addClick(tile, () => this.checkedDay(day), this);
  }

  private onBack(): void {
    AndroidMgr.setBannerVisible(false);
    SoundMgr.instance.playSoundByName('clickBack');
    this.leave();
    UIMgr.removeBlurfliter();
  }

  private closeAD(): void {
    for (const slot of AD_SLOTS) platform().setCustomAdVisible(false, slot);
  }
}
