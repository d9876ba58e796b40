import { loader } from '../engine/assets/Loader.ts';
import { loadFonts } from '../engine/host/page.ts';
import { stage } from '../engine/stage/stage.ts';
import { UIEvent } from '../engine/ui/UIEvent.ts';
import { timer } from '../engine/time/timer.ts';
import { timeOnce } from '../engine/time/waits.ts';
import { ResLoadMgr } from '../services/resources/ResLoadMgr.ts';
import { TitleLights } from '../services/resources/startImages.ts';
import { ServerApi } from '../services/server/ServerApi.ts';
import { operatorLines } from '../services/server/operatorTexts.ts';
import { ServerData } from '../services/server/ServerData.ts';
import { UmengPlatform } from '../services/UmengPlatform.ts';
import { UserData } from '../services/UserData.ts';
import { GameUtils } from '../shell/GameUtils.ts';
import { platform } from '../shell/platform/platform.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { main_bg_efUI } from '../ui/ani/main_bg_efUI.ts';
import { LoadingViewUI } from '../ui/view/LoadingViewUI.ts';
import { enterHome } from './enterHome.ts';
import { fetchInBackground, fetchNext, lineUpNext } from './fetchAhead.ts';
import { followShape } from './fitContent.ts';
import { SubPackages } from './SubPackages.ts';

const BACKGROUND = 'loading/logo_purple_bg.jpg';
/** The door in the picture. The camera zooms toward it when the player enters. */
const DOOR = { x: 890, y: 693 };
const HOUSE_WIDTH = 1800;
const ZOOM = 1.3;
const STILL_MS = 300;
const WALK_MS = 500;
/** The progress bar only appears after this delay. */
const BAR_DELAY_MS = 200;
const LONGEST_WAIT_MS = 2000;

/** Loads what the game needs. After that it serves as the title screen until the player enters. */
export class LoadingView extends LoadingViewUI {
  private readonly proImgwidth = 1181;
  private readonly subPackages = new SubPackages(platform().isWechat ? ['res', 'cfg', 'soundsP1', 'soundsP2'] : []);
  private datainit = false;
  private anibg?: InstanceType<typeof main_bg_efUI>;

  override onAwake(): void {
    UmengPlatform.onceTrackEvent('loading_start');
    stage.bgColor = '#000000';
    this.placeHouse();
    stage.on(UIEvent.RESIZE, this, this.placeHouse);
    // Shrinks the release notes in almost square windows. Otherwise the cross that closes them would be outside.
    followShape(this, () => this.closebetatest.board.scale(Math.min(1, stage.width / this.closebetatest.board.width)));
    this.regClick(this.btn_enter, this.enterGame);
    this.regClick(this.btn_ageTip, () => UIMgr.openUI(UIConfig.ageTip));
    this.onProgress(0);
    void this.showOperatorTexts();
    void this.load();
  }

  override onClosed(): void {
    stage.off(UIEvent.RESIZE, this, this.placeHouse);
    loader.clearRes(BACKGROUND);
  }

  /** Sets the bar's width. While packages are loading, a new player's bar only fills half, because the tutorial's files follow. */
  onProgress(share: number, isPackage = false): void {
    const width = share * this.proImgwidth - (isPackage && UserData.instance.isnoviciate ? this.proImgwidth / 2 : 0);
    this.proImg.width = Math.min(this.proImgwidth, Math.max(10, width));
  }

  /** Continues even if files are missing. They were already reported in the log. */
  async resLoaded(isWhole: boolean): Promise<void> {
    await this.waitForServerTime();
    if (this.destroyed) return;
    if (!isWhole) UIMgr.showTipsDown('部分资源加载失败，游戏可能显示不完整');
    timer.once(200, this, this.showTitle);
  }

  enterGame(): void {
    if (UserData.instance.issurestartgame) void this.enter();
    else this.showNotes(() => void this.enter());
  }

  /** Waits a moment for the server's time: daily rewards depend on the server's date. */
  private async waitForServerTime(): Promise<void> {
    if (ServerData.instance.serveTimestamp === 0) await Promise.race([ServerApi.getTimestamp(), timeOnce(LONGEST_WAIT_MS, this)]);
  }

  /** Shows the operator's legal lines and release notes. */
  private async showOperatorTexts(): Promise<void> {
    const isWanted = () => !this.destroyed;
    const [legal, notes] = await Promise.all([operatorLines('legalLines', isWanted), operatorLines('releaseNotes', isWanted)]);
    if (this.destroyed) return;
    [this.legal0.text, this.legal1.text] = [legal[0] ?? '', legal[1] ?? ''];
    const [heading = '', ...news] = notes;
    this.closebetatest.heading.text = heading;
    this.closebetatest.news.text = news.join('\n\n');
  }

  private async load(): Promise<void> {
    const { subPackages } = this;
    const arePackagesThere = await subPackages.load(share => this.onProgress(share, true));
    if (!arePackagesThere) UIMgr.showTipsDown('网络异常,请检查您的网络~');
    const isShared = subPackages.count > 0 && arePackagesThere;
    const report = (share: number) => (isShared ? this.onProgress(subPackages.shareWith(share), true) : this.onProgress(share));
    void ResLoadMgr.instance.loadConfig(isWhole => void this.resLoaded(isWhole), report);
  }

  /** The profile starts only now, so that nothing is sent to the server earlier. */
  private showTitle(): void {
    if (!this.datainit) UserData.instance.init();
    this.datainit = true;
    if (UserData.instance.isnoviciate) this.btn_enter.skin = 'loading/logo_button_2.png';
    this.btn_enter.visible = true;
    this.box_progress.visible = false;
    SoundMgr.instance.playBGM(1);
    void this.loadInBackground();
    UmengPlatform.onceTrackEvent('loading_end');
    if (!UserData.instance.issurestartgame) this.showNotes();
  }

  /** Loads the rest in the background: first what this screen shows, then the next screen, then the castle's large files. */
  private async loadInBackground(): Promise<void> {
    const lights = loader.load(TitleLights);
    lineUpNext();
    await lights;
    if (!this.destroyed) this.lightUp();
    await Promise.all([loadFonts(), fetchNext()]);
    await fetchInBackground();
  }

  /** Replaces the still picture of the house with the animated one. */
  private lightUp(): void {
    if (this.anibg) return;
    const background = new main_bg_efUI();
    background.size(HOUSE_WIDTH, 750);
    background.zOrder = -1;
    this.addChild(background);
    this.anibg = background;
    this.bg.visible = false;
    this.placeHouse();
  }

  /** Keeps the door at the same height on all displays. On very wide ones the house is scaled up. */
  private placeHouse(): void {
    const share = this.houseShare;
    for (const house of [this.bg, this.anibg]) {
      if (!house) continue;
      Object.assign(house, { pivotX: DOOR.x, pivotY: DOOR.y, centerX: 0, y: DOOR.y });
      house.scale(share, share);
    }
  }

  private get houseShare(): number {
    return Math.max(1, stage.width / HOUSE_WIDTH);
  }

  /** Shows the release notes, once a day. */
  private showNotes(then?: () => void): void {
    const { no } = this.closebetatest;
    this.closebetatest.visible = true;
    this.regClick(no, () => {
      UserData.instance.issurestartgame = true;
      this.closebetatest.visible = false;
      then?.();
    });
    GameUtils.showDialog(no, 1);
  }

  /** Zooms toward the door and opens the next screen. If its files can't be loaded, the camera returns and the player can try again. */
  private async enter(): Promise<void> {
    void fetchNext();
    this.btn_enter.visible = false;
    SoundMgr.instance.playSoundByName('promptStart');
    SoundMgr.instance.stopBGM();
    await timeOnce(STILL_MS, this);
    this.lightUp();
    const arrival = this.zoomTo(ZOOM);
    this.ani1.play(1, false);
    await timeOnce(WALK_MS, this);
    // Asks again, because which screen comes next may have changed meanwhile.
    if (await this.waitFor(fetchNext(share => this.onProgress(share)))) {
      void enterHome();
      return;
    }
    UIMgr.showTips('网络异常，请检查网络~');
    await arrival;
    this.ani1.gotoAndStop(0);
    await this.zoomTo(1);
    SoundMgr.instance.playBGM(1);
    this.btn_enter.visible = true;
  }

  /** Shows the progress bar if it takes longer than a moment. */
  private async waitFor(isThere: Promise<boolean>): Promise<boolean> {
    const showBar = () => (this.box_progress.visible = true);
    timer.once(BAR_DELAY_MS, this, showBar);
    const answer = await isThere;
    timer.clear(this, showBar);
    this.box_progress.visible = false;
    return answer;
  }

  private async zoomTo(zoom: number): Promise<void> {
    const scale = zoom * this.houseShare;
    await Promise.all(['scaleX', 'scaleY'].map(side => new Promise<void>(done => UIMgr.TweenTo(this.anibg, scale, done, 1, side, 0.005))));
  }
}
