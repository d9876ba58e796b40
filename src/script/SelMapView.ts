import { stage } from '../engine/stage/stage.ts';
import { tween } from '../engine/time/tween.ts';
import { UIEvent, type PointerEvent2D } from '../engine/ui/UIEvent.ts';
import { GameManager } from '../match/GameManager.ts';
import { canHunt } from '../match/shadowPass.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { MapId } from '../services/config/MapId.ts';
import { UserData } from '../services/UserData.ts';
import { GameConst } from '../shell/GameConst.ts';
import { GameUtils } from '../shell/GameUtils.ts';
import { platform } from '../shell/platform/platform.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { SelMapViewUI } from '../ui/view/SelMapViewUI.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { bindShine } from './bindShine.ts';
import { OpponentPicker } from './choice/OpponentPicker.ts';
import { fitContent, followShape } from './fitContent.ts';
import { fetchMap, keepHome } from './fetchAhead.ts';
import { playBack } from './playBack.ts';
import { throughBlack } from './throughBlack.ts';

const PAGES = [MapId.Castle, MapId.Forest];
const SNAP_MS = 200;
const TAP_MS = 100;
/** The back button's distance from the left edge, and on displays with a notch. */
const MARGIN = 18;
const MARGIN_BESIDE_NOTCH = 81;

/** The choice of a map for the next match. */
export class SelMapView extends SelMapViewUI {
  /** The page that the arrows went to last. */
  private lastIndex = 1;
  private readonly isBossPattern = GameManager.instance.isPattern(PatternType.CatcherIII);
  private readonly path = { value: 0 };
  private isLeaving = false;

  override onAwake(): void {
    fitContent(this, this.contentView);
    followShape(this, () => (this.close_btn.left = GameUtils.isBangPhone() ? MARGIN_BESIDE_NOTCH : MARGIN));
    this.addEvent();
    if (platform().isWechat) this.makeRoomForBanner();
    this.mapred.visible = UserData.instance.forestMapRed;
    this.boss_pass.visible = this.isBossPattern;
    this.selectMap(0);
    this.showName(0);
    if (GameConst.SelectBoss) this.addChild(new OpponentPicker(this, this.isBossPattern));
  }

  override onClosed(): void {
    tween.clearAll(this.path);
  }

  /** WeChat shows an advertisement in the lower left corner. */
  private makeRoomForBanner(): void {
    this.nameBox.y = 4;
    this.mappanel.y = 52;
  }

  private addEvent(): void {
    this.regClick(this.close_btn, this.onBack);
    this.mappanel.on(UIEvent.UP, this, this.movetoMap);
    this.mappanel.on(UIEvent.OUT, this, this.movetoMap);
    this.regClick(this.leftmap, () => this.changeMap(-1), TAP_MS);
    this.regClick(this.rightmap, () => this.changeMap(1), TAP_MS);
    bindShine(this, this.sure_btn, this.onSure, { locksInput: false });
  }

  private movetoMap({ type, touchId }: PointerEvent2D): void {
    // While a finger is still dragging outside the panel, the maps keep following it.
    if (type === UIEvent.OUT && stage.pointers.isFollowed(touchId)) return;
    this.moveToNear(this.mappanel.hScrollBar.value < this.mappanel.width / 2 ? 0 : 1);
  }

  private changeMap(step: number): void {
    this.lastIndex = Math.max(0, Math.min(PAGES.length - 1, this.lastIndex + step));
    this.moveToNear(this.lastIndex);
  }

  private moveToNear(page: number): void {
    const bar = this.mappanel.hScrollBar;
    bar.stopScroll();
    if (PAGES[page] === MapId.Forest) {
      this.mapred.visible = false;
      UserData.instance.forestMapRed = false;
    }
    this.showName(page);
    tween.clearAll(this.path);
    this.path.value = bar.value;
    tween.to(this.path, { value: page * this.mappanel.width }, SNAP_MS, { onEnd: () => this.selectMap(page), onUpdate: () => (bar.value = this.path.value) });
  }

  private showName(page: number): void {
    this.mapName.text = ConfigMgr.instance.getSceneCfgById(PAGES[page]!)?.sceneName;
  }

  private selectMap(page: number): void {
    GameManager.instance.mapId = PAGES[page]!;
    keepHome(PAGES[page]);
    void fetchMap(PAGES[page]!);
  }

  private onSure(): void {
    if (this.isLeaving) return;
    if (this.isBossPattern && !canHunt()) {
      UIMgr.openUI(UIConfig.itemPathTipView);
      return;
    }
    this.isLeaving = true;
    void throughBlack(
      () => {
        this.leave();
        UIMgr.openUI(UIConfig.ResLoadView);
      },
      { fadeIn: { ms: 100, delayMs: 0 }, fadeOut: { ms: 100 } },
    );
  }

  private onBack(): void {
    playBack();
    UIMgr.findUI(UIConfig.GameView)!.active = false;
    this.leave();
  }
}
