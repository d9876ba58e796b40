import { tween } from '../engine/time/tween.ts';
import { GameManager } from '../match/GameManager.ts';
import { areFiguresThere, isMapThere, mapFiles, rosterFiles } from '../match/matchFiles.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ResLoadMgr } from '../services/resources/ResLoadMgr.ts';
import { UserData } from '../services/UserData.ts';
import { GameConst } from '../shell/GameConst.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { ResLoadViewUI } from '../ui/view/ResLoadViewUI.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { coverHome, TUTORIAL } from './fetchAhead.ts';
import { loadingTip } from './loadingTip.ts';
import { throughBlack } from './throughBlack.ts';

const FAKE_MS = 2000;
const LERP_MS = 10_000;
const NARROWEST = 2;

/** Loads the chosen map, then opens the choice of a character or starts the tutorial. */
export class ResLoadView extends ResLoadViewUI {
  declare dataSource: { loadGuideRes?: boolean } | undefined;
  private readonly proImgwidth = 1005;
  /** Three values from 0 to 1, whose product is the bar's length: the real progress, and two animations that keep the bar from jumping. */
  private readonly shares = { actPro: 0, fakePro: 0, lerpPro: 0 };
  private isFakeEnd = false;
  private isLoaded = false;
  private readonly isMonster = GameManager.instance.isPattern(PatternType.CatcherIII);

  override onAwake(): void {
    this.showTips();
    const scene = ConfigMgr.instance.getSceneCfgById(GameManager.instance.mapId);
    this.bgImg.skin = `gameiii/${this.isMonster ? scene?.manhuntModelLoadingImg : scene?.hideModelLoadingImg}`;
    this.loadRes();
    tween.to(this.shares, { fakePro: 1 }, FAKE_MS, { onEnd: () => this.endFake(), onUpdate: () => this.updatePro() });
    tween.to(this.shares, { lerpPro: 1 }, LERP_MS);
  }

  override onClosed(): void {
    tween.clearAll(this.shares);
  }

  private showTips(): void {
    this.tipText.text = loadingTip('map');
  }

  /** Loads the map, and chooses the other players anew each time. */
  private loadRes(): void {
    const match = GameManager.instance;
    const isGuide = this.dataSource?.loadGuideRes;
    if (!isGuide) match.initRoleMsg();
    ResLoadMgr.instance.loadResByResArr(
      [...mapFiles(match), ...(isGuide ? [...rosterFiles(match), ...TUTORIAL.map(url => ({ url }))] : [{ url: match.roleData.modelUrl }])],
      () => !this.destroyed && this.onResLoaded(),
      share => !this.destroyed && this.updateActPro(share),
    );
  }

  private updateActPro(share: number): void {
    this.shares.actPro = share;
    this.updatePro();
  }

  private updatePro(): void {
    const { actPro, fakePro, lerpPro } = this.shares;
    this.proImg.width = Math.max(NARROWEST, actPro * fakePro * lerpPro * this.proImgwidth);
  }

  private endFake(): void {
    this.isFakeEnd = true;
    this.enterGame();
  }

  /** Continues if only effects are missing. Without the map or a figure, the player must go back. */
  private onResLoaded(): void {
    this.proImg.width = this.proImgwidth;
    const match = GameManager.instance;
    if (!isMapThere(match) || (this.dataSource?.loadGuideRes && !areFiguresThere(match))) {
      this.backToIndexView();
      return;
    }
    this.isLoaded = true;
    this.enterGame();
  }

  /** Called when the files are loaded, and when the minimum time is over. The later call continues. */
  private enterGame(): void {
    if (!this.isFakeEnd || !this.isLoaded) return;
    tween.clearAll(this.shares);
    this.proImg.width = this.proImgwidth;
    const isGuide = this.dataSource?.loadGuideRes === true;
    void throughBlack(() => (isGuide ? this.leaveLobby() : this.openChoice()), { fadeOut: { ms: 200, delayMs: 350 } }).then(() => {
      if (isGuide) GameManager.instance.startGame();
    });
  }

  private leaveLobby(): void {
    UIMgr.closeUI(UIConfig.IndexView);
    this.leave();
  }

  private openChoice(): void {
    this.leave();
    coverHome();
    if (GameConst.debug_skipRole) {
      GameManager.instance.updateRoleData({ id: UserData.instance.curSkin });
      UIMgr.openUI(UIConfig.MatchView);
    } else if (this.isMonster) {
      UIMgr.openUI(UIConfig.SelMonsterView);
    } else {
      UIMgr.openUI(UIConfig.SelRoleView);
    }
  }

  /** Goes back to the home screen, which is still open below. For the tutorial there is none, so its first choice opens again. */
  private backToIndexView(): void {
    UIMgr.showTips('网络异常,请检查网络~');
    const isGuide = this.dataSource?.loadGuideRes === true;
    void throughBlack(
      () => {
        this.leave();
        if (isGuide) UIMgr.openUI(UIConfig.GuideSelectRoleView);
      },
      { fadeOut: { ms: 200, delayMs: 300 } },
    );
  }
}
