import { inputLock } from '../engine/core/inputLock.ts';
import { timer } from '../engine/time/timer.ts';
import { timeOnce } from '../engine/time/waits.ts';
import { AndroidMgr } from '../services/AndroidMgr.ts';
import { UserData } from '../services/UserData.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { GetRewardViewUI } from '../ui/view/GetRewardViewUI.ts';
import { bindShine } from './bindShine.ts';
import { fitContent } from './fitContent.ts';
import { creditRewards, chooseSound, type Credited } from './rewards/creditRewards.ts';
import type { RewardEntry } from './rewards/RewardEntry.ts';
import { RewardStrip } from './rewards/RewardStrip.ts';
import { makeRoomForBanner } from './rewards/makeRoomForBanner.ts';

const SHOWCASE_DELAY_MS = 500;
/** The time after closing in which taps are ignored. */
const QUIET_MS = 700;

/** Credits and shows rewards that are won outside a match: credited all at once, shown one after another. */
export class GetRewardView extends GetRewardViewUI {
  /** `closeCallback` runs when the player has confirmed; `closeCb` runs whenever the popup closes. */
  declare dataSource: { arr?: readonly RewardEntry[]; closeCallback?: () => void; closeCb?: () => void } | undefined;
  private credited!: Credited;
  /** The first gift, at the end of the tutorial, is given without a sound. */
  private readonly isFirstGift = UserData.instance.isnoviciate;

  override onAwake(): void {
    const arr = this.dataSource?.arr ?? [];
    if (arr.length === 0) {
      this.leave();
      return;
    }
    fitContent(this, this.contentView);
    AndroidMgr.showgetreward();
    AndroidMgr.setBannerVisible(true);
    makeRoomForBanner(this.display, this.heading, this.sure_btn);
    this.credited = creditRewards(arr);
    bindShine(this, this.sure_btn, this.onExit, { locksInput: false });
    void this.showAll();
  }

  override onClosed(): void {
    ignoreTaps();
    this.dataSource?.closeCb?.();
  }

  private async showAll(): Promise<void> {
    const { shown, roleid } = this.credited;
    let isFirst = true;
    await new RewardStrip(this, this.img_reward).reveal(shown, 0, ({ tip }) => {
      if (tip) UIMgr.showTips(isFirst ? '已经没有可以获得的记忆拼图碎片了，将获取替代奖品~' : '已经没有可以获得的记忆碎片了，改为获取替代奖品~');
      isFirst = false;
    });
    this.touchBox.visible = false;
    if (roleid !== -1) {
      await timeOnce(SHOWCASE_DELAY_MS, this);
      UIMgr.openUI(UIConfig.GetRoleView, { id: roleid });
    }
    this.sure_btn.visible = true;
  }

  private onExit(): void {
    AndroidMgr.setBannerVisible(false);
    if (this.isFirstGift) UserData.instance.isnoviciate = false;
    else SoundMgr.instance.playSoundByName(chooseSound(this.credited));
    const { dataSource } = this;
    this.leave();
    dataSource?.closeCallback?.();
  }
}

/** Ignores the taps of players who go on tapping after the popup has closed. They could hit a button that buys something. */
function ignoreTaps(): void {
  inputLock.lock(GetRewardView);
  timer.once(QUIET_MS, GetRewardView, heedTaps);
}

function heedTaps(): void {
  inputLock.unlock(GetRewardView);
}
