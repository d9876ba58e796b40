import { timer } from '../../engine/time/timer.ts';
import { platform } from '../platform/platform.ts';
import { UIConfig, type ViewEntry } from '../UIConfig.ts';

const SLOTS = [0, 1, 2, 3];

const slotOf = new Map<ViewEntry, number>([
  [UIConfig.IndexView, 0],
  [UIConfig.GameView, 1],
  [UIConfig.SelRoleView, 2],
  [UIConfig.SelMonsterView, 2],
  [UIConfig.SelMapView, 2],
  [UIConfig.MatchView, 2],
  [UIConfig.FinishView, 3],
  [UIConfig.RankGetRewardView, 3],
]);

const WITH_BANNER: readonly ViewEntry[] = [UIConfig.GetRewardView, UIConfig.SelMapView];

/** WeChat's own advertisements next to the screens. The top screen determines which ones are shown. */
export class HostAds {
  constructor(
    private readonly topEntry: () => ViewEntry | undefined,
    private readonly isNovice: () => boolean,
  ) {}

  refresh(): void {
    if (!platform()?.isWechat || this.isNovice()) return;
    const top = this.topEntry();
    platform().setBannerVisible(false);
    if (top && WITH_BANNER.includes(top)) platform().setBannerVisible(true);
    for (const slot of SLOTS) platform().setCustomAdVisible(false, slot);
    // Wait a moment: a change of screens closes one and opens another, and only the last one matters.
    if (top) timer.once(1, this, this.showSlot);
  }

  private showSlot(): void {
    const top = this.topEntry();
    const shown = top && slotOf.get(top);
    if (shown !== undefined) platform().setCustomAdVisible(true, shown);
    for (const slot of SLOTS) if (slot !== shown) platform().setCustomAdVisible(false, slot);
  }
}
