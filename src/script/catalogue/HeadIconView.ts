import { tween } from '../../engine/time/tween.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { UserData } from '../../services/UserData.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { Clamp01 } from '../../shell/numbers/values.ts';
import { HeadIconViewUI } from '../../ui/view/HeadIconViewUI.ts';
import { fitContent } from '../fitContent.ts';
import { headPortraits } from './headPortraits.ts';

const FADE_MS = 200;
const RING = 100;

/** The choice of the player's portrait. Each owned skin brings one. */
export class HeadIconView extends HeadIconViewUI {
  checkIndex = 0;
  /** The preview that is shown now; two take turns to fade into each other. */
  private headTabIndex = 0;
  private readonly portraits = headPortraits();

  override onAwake(): void {
    fitContent(this, this.contentView);
    this.onSel(UserData.instance.headIconId - 1);
    this.initPlayerLevel();
    this.regClick(this.close_btn, this.leave);
    this.regClick(this.use_btn, this.onUse);
    GameUtils.showDialog(this.contentView, 0);
    GameUtils.showDialog(this.close_btn, 1);
  }

  onSel(index: number): void {
    this.checkIndex = index;
    const portrait = this.portraits[index];
    const isFree = portrait !== undefined && index !== UserData.instance.headIconId - 1;
    this.use_btn.disabled = !isFree;
    this.use_btn.skin = `commercializeiii/change_head_button_${isFree ? 1 : 2}.png`;
    this.iconTweenAni(portrait ?? '');
    this.list.show(this.portraits, (cell, each, i) => {
      cell.headIcon.skin = each;
      cell.checkIcon.visible = i === this.checkIndex;
      GameUtils.addClick2(cell, () => this.onSel(i), this);
    });
  }

  onUse(): void {
    UserData.instance.headIconId = this.checkIndex + 1;
    this.onSel(this.checkIndex);
    EventMgr.instance.event(EventName.AmendName);
    UIMgr.showTips('修改成功~');
  }

  private iconTweenAni(portrait: string): void {
    const previews = [this.headIcon0, this.headIcon1];
    const [coming, going] = this.headTabIndex++ % 2 === 0 ? previews : previews.toReversed();
    for (const each of previews) {
      tween.clearAll(each);
      if (!each.visible) each.alpha = 0;
      each.visible = true;
    }
    coming!.skin = portrait;
    tween.to(coming!, { alpha: 1 }, FADE_MS);
    tween.to(going!, { alpha: 0 }, FADE_MS, { onEnd: () => (going!.visible = false) });
  }

  /** Fills the ring with the progress toward the next level. */
  private initPlayerLevel(): void {
    const level = UserData.instance.getPlayerLevel();
    const [from = 0, to = 1] = ConfigMgr.instance.getPlayerLevelCfg()?.[level]?.scoreSection ?? [];
    const share = Clamp01((UserData.instance.getPlayerExp() - from) / (to - from));
    this.playerLevel.text = String(level);
    // Equal angles would draw the whole disc.
    if (share > 0) this.proMask.graphics.drawPie(0, 0, RING, 0, 360 * share, '#ffffff');
  }
}
