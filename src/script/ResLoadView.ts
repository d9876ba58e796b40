import { Ease } from '../engine/time/ease.ts';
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
import { coverHome, NIGHT } from './fetchAhead.ts';
import { loadingTip } from './loadingTip.ts';
import { throughBlack } from './throughBlack.ts';

declare module '../shell/UIConfig.ts' {
  interface Screens {
    'script/ResLoadView': ResLoadView;
  }
}

const FAKE_MS = 2000;
const LERP_MS = 10_000;
const NARROWEST = 2;

/** Fetches the chosen map, and leads on to the choice of a character; or straight into the tutorial. */
export class ResLoadView extends ResLoadViewUI {
  declare dataSource: { loadGuideRes?: boolean } | undefined;
  private readonly proImgwidth = 1005;
  /** Shares of the bar: what is really there, and two that keep it from jumping. */
  private readonly shares = { actPro: 0, fakePro: 0, lerpPro: 0 };
  private isFakeEnd = false;
  private isLoaded = false;
  private readonly isMonster = GameManager.instance.isPattern(PatternType.CatcherIII);

  override onAwake(): void {
    this.showTips();
    const scene = ConfigMgr.instance.getSceneCfgById(GameManager.instance.mapId);
    this.bgImg.skin = `gameiii/${this.isMonster ? scene?.manhuntModelLoadingImg : scene?.hideModelLoadingImg}`;
    this.loadRes();
    tween.to(this.shares, { fakePro: 1 }, FAKE_MS, Ease.linearNone, () => this.endFake(), 0, () => this.updatePro());
    tween.to(this.shares, { lerpPro: 1 }, LERP_MS);
  }

  override onClosed(): void {
    tween.clearAll(this.shares);
  }

  private showTips(): void {
    this.tipText.text = loadingTip('map');
  }

  /** Each pass draws new opponents. */
  private loadRes(): void {
    const match = GameManager.instance;
    const isGuide = this.dataSource?.loadGuideRes;
    if (!isGuide) match.initRoleMsg();
    ResLoadMgr.instance.loadResByResArr(
      [...mapFiles(match), ...(isGuide ? [...rosterFiles(match), ...NIGHT.map(url => ({ url }))] : [{ url: match.roleData.modelUrl }])],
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

  /** What has failed may be a flash of light. Only without the map, or a figure, there's no way on. */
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

  /** Runs through with whichever comes last: the files, or the least time that the picture is seen. */
  private enterGame(): void {
    if (!this.isFakeEnd || !this.isLoaded) return;
    tween.clearAll(this.shares);
    this.proImg.width = this.proImgwidth;
    const isGuide = this.dataSource?.loadGuideRes === true;
    void throughBlack(() => (isGuide ? this.leaveLobby() : this.openChoice()), [300, 100], [200, 350]).then(() => {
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

  /** Home lies beneath. On the way into the tutorial there is nothing beneath, and it's asked again. */
  private backToIndexView(): void {
    UIMgr.showTips('网络异常,请检查网络~');
    const isGuide = this.dataSource?.loadGuideRes === true;
    void throughBlack(
      () => {
        this.leave();
        if (isGuide) UIMgr.openUI(UIConfig.GuideSelectRoleView);
      },
      [300, 100],
      [200, 300],
    );
  }
}
