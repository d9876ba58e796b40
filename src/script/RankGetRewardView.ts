import { AndroidMgr } from '../services/AndroidMgr.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { COINS, SKIN_CHIPS } from '../services/config/knownGoods.ts';
import { UserData } from '../services/UserData.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { RandomNum } from '../shell/numbers/chance.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { RankGetRewardViewUI } from '../ui/view/RankGetRewardViewUI.ts';
import { bindShine } from './bindShine.ts';
import { fetchHome, keepHome } from './fetchAhead.ts';
import type { RewardEntry } from './rewards/RewardEntry.ts';
import { RewardStrip } from './rewards/RewardStrip.ts';
import { makeRoomForBanner } from './rewards/makeRoomForBanner.ts';

/** Shows the rewards of a match, which are already credited. For a rewarded video the player gets the coins a second time. */
export class RankGetRewardView extends RankGetRewardViewUI {
  declare dataSource: { arr?: readonly RewardEntry[]; deturMastery: number } | undefined;

  override onAwake(): void {
    const { arr, deturMastery = 0 } = this.dataSource ?? {};
    if (!arr) {
      this.leave();
      return;
    }
    makeRoomForBanner(this.display, this.heading, this.sure_btn, this.double_btn);
    bindShine(this, this.sure_btn, () => this.onExit(chooseSound(arr)), { locksInput: false });
    bindShine(this, this.double_btn, this.onDouble, { locksInput: false });
    void new RewardStrip(this, this.img_reward).reveal(arr, deturMastery).then(() => (this.sure_btn.visible = this.double_btn.visible = true));
    // Frees the memory of the map and its figures.
    keepHome();
    void fetchHome();
  }

  private onDouble(): void {
    const { arr = [] } = this.dataSource!;
    AndroidMgr.playVideoAD(isWatched => {
      if (isWatched) UserData.instance.gold += arr.find(({ id }) => id === COINS)?.num ?? 0;
      this.onExit(isWatched ? 'rewardMoney' : chooseSound(arr));
    });
  }

  private onExit(sound: string): void {
    if (this.destroyed) return;
    SoundMgr.instance.playSoundByName(sound);
    UIMgr.openUI(UIConfig.IndexView);
    EventMgr.instance.event(EventName.RED_POINT_REFRESH);
    this.leave();
  }
}

/** Chooses one of the rewards' sounds. */
function chooseSound(arr: readonly RewardEntry[]): string {
  const sounds = arr.toSorted((a, b) => Number(a.id) - Number(b.id)).flatMap(({ id }) => {
    if (Number(id) < 0) return 'promptExp';
    if (id === COINS) return 'rewardMoney';
    return ConfigMgr.instance.getGoodsCfgById(id)?.goodType === SKIN_CHIPS ? 'rewardPiece' : [];
  });
  return sounds[RandomNum(0, sounds.length - 1)] ?? 'promptReward';
}
