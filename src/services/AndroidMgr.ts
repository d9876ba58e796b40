import { inputLock } from '../engine/core/inputLock.ts';
import { clock } from '../engine/time/clock.ts';
import { timer, wallTimer } from '../engine/time/timer.ts';
import { ConfigMgr } from './config/ConfigMgr.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { GameConst } from '../shell/GameConst.ts';
import { pageMask } from '../shell/pages/pageMask.ts';
import { platform } from '../shell/platform/platform.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { findNativeShell, type NativeBridge } from './NativeShell.ts';
import { UserData } from './UserData.ts';

type VideoCallback = (isWatched: boolean, message?: string) => void;

const NO_VIDEO = '暂无广告,请稍后再试';
const VIDEO_CUT = '视频未观看完整';
const PROMPT_DELAY_MS = 1000;
/** The time between two checks whether the page is still black. */
const BLACK_CHECK_MS = 100;

/** Access to the Android shell: log-in, advertisements and legal pages. Outside the shell most calls do nothing. */
export class AndroidMgr {
  private static bridge?: NativeBridge;
  private static ADMgr?: NativeBridge;
  /** Whether a rewarded video is running whose result hasn't arrived yet. */
  private static isVideo = false;

  static init(): void {
    const shell = findNativeShell();
    AndroidMgr.bridge = shell?.bridge;
    AndroidMgr.ADMgr = shell?.ads;
  }

  /** Whether an advertisement may be shown: its remote switch must be on, and the shell must agree. */
  static getswich(code: string): boolean {
    if (!AndroidMgr.ADMgr) return false;
    return !!GameConst.getSwitch(code) && !!AndroidMgr.bridge!.call('getisdebug');
  }

  /** The result arrives as the event `ANDROID_VIVO`. */
  static login(): void {
    const answer = (text: string) => EventMgr.instance.event(EventName.ANDROID_VIVO, text);
    if (!AndroidMgr.ADMgr) answer('nomainActivity');
    else if (AndroidMgr.getswich('open1')) answer('open1');
    else AndroidMgr.ADMgr.callWithBack(text => answer(String(text) === 'true' ? 'true' : 'false'), 'login');
  }

  /** Shows a rewarded video. Input is locked until it ends. */
  static playVideoAD(callback: VideoCallback): void {
    const { ADMgr } = AndroidMgr;
    if (!ADMgr) {
      AndroidMgr.playHostVideo(callback);
      return;
    }
    inputLock.lock(AndroidMgr);
    AndroidMgr.isVideo = true;
    ADMgr.callWithBack(answer => {
      if (!AndroidMgr.isVideo) return;
      AndroidMgr.isVideo = false;
      timer.frameOnce(2, AndroidMgr, () => AndroidMgr.endVideo(answer, callback));
    }, 'createRewardedVideoAd');
  }

  static setBannerVisible(isVisible: boolean): void {
    if (!AndroidMgr.getswich('banner')) return;
    AndroidMgr.ADMgr!.call('setBannerVisible', isVisible);
    if (isVisible) AndroidMgr.ADMgr!.call('createBannerAd');
    AndroidMgr.ADMgr!.call('showbanner', String(isVisible));
  }

  /** Shows the advertisement of the lobby. */
  static showWW(): void {
    if (!AndroidMgr.getswich('wwcp') || !UserData.instance.canshowWw) return;
    AndroidMgr.ADMgr!.callWithBack(answer => {
      if (String(answer) !== 'true') return;
      UserData.instance.canshowWw = false;
      UserData.startCoundownWW();
    }, 'createInsertAd', 'game_ww');
  }

  /** Shows the advertisement of the reward popup. */
  static showgetreward(): void {
    AndroidMgr.showInsertAdwithoutLink('game_gxhd', 'gxhd');
  }

  /** Shows an advertisement after an event in a match, with a notice that pauses the match meanwhile. */
  static showInsertAd(code: string, _title: string, _text: string, position: string, popupType: number): void {
    const notice = AndroidMgr.ADMgr && ConfigMgr.instance.getPopupWindowCfg()?.[popupType];
    const top = UIMgr.topUI()?.$uiConfig;
    if (!notice || !AndroidMgr.getswich(code) || !top || top === UIConfig.FinishView) return;
    if (UserData.instance.guideWinTimes === 0 || !UserData.instance.canshowTs) return;
    UserData.instance.canshowTs = false;
    UserData.startCoundownTs();
    wallTimer.once(PROMPT_DELAY_MS, AndroidMgr, () => AndroidMgr.ADMgr!.call('createInsertAd', position));
    const data = { title: notice.triggerCondition, tips: notice.content, typeId: popupType };
    const openNotice = () => {
      // The match is over, so there's nothing left to pause.
      if (UIMgr.topUI()?.$uiConfig !== top) return;
      // Under a black page nobody could press the notice's button, and its pause would stop the fade halfway.
      if (pageMask()?.visible) timer.once(BLACK_CHECK_MS, AndroidMgr, openNotice);
      else UIMgr.openUI(UIConfig.PopupView, data);
    };
    timer.once(PROMPT_DELAY_MS, AndroidMgr, openNotice);
  }

  static showprivacy(): void {
    AndroidMgr.bridge?.call('showprivacy');
  }

  static showuser(): void {
    AndroidMgr.bridge?.call('showuser');
  }

  /** The device's id; empty outside the shell. */
  static sendIMei(): string {
    return String(AndroidMgr.bridge?.call('sendIMei') ?? '');
  }

  // ---- Functions that the shell calls

  static openmengban(): void {
    UIMgr.openUI(UIConfig.mengbanView);
  }

  static closemengban(): void {
    UIMgr.closeUI(UIConfig.mengbanView);
  }

  static stopGame(): void {
    clock.scale = 0;
    console.log('展示暂停');
  }

  static resetGame(): void {
    clock.scale = 1;
    console.log('展示恢复暂停');
  }

  static showMsgtm(): void {
    AndroidMgr.callAds('showmsg', 'showmsgtm');
    console.log('展示透明广告');
  }

  static showMsgan(): void {
    AndroidMgr.callAds('showmsg', 'showmsgan');
    console.log('展示按钮广告');
  }

  static stopShowMsgtm(): void {
    AndroidMgr.callAds('hidMsg');
  }

  static stopshowMsgan(): void {
    AndroidMgr.callAds('hidMsg');
  }

  static showAd(position: string): void {
    AndroidMgr.ADMgr?.call('createInsertAd', position);
  }

  static showInsertAdwithoutLink(position: string, code: string): void {
    if (AndroidMgr.getswich(code)) AndroidMgr.showAd(position);
  }

  static playInterstitialAd(callback: (answer: unknown) => void): void {
    AndroidMgr.ADMgr?.callWithBack(callback, 'createInsertAd');
  }

  static setNativeInterstitalAdVisible(): void {
    AndroidMgr.callAds('createInsertAd');
  }

  static canshowAwake(): void {
    AndroidMgr.callAds('canshowAwaken');
  }

  static HideBanner(isKept: boolean): void {
    if (!isKept) AndroidMgr.callAds('hideBanner');
  }

  static vibrateShort(): void {
    AndroidMgr.bridge?.call('vibrateShort');
  }

  static vibrateLong(): void {
    AndroidMgr.bridge?.call('vibrateLong');
  }

  static getCacheOfInterstitalAd(): void {
    console.log('getCacheOfInterstitalAd');
  }

  static activeSwitch(value: unknown): void {
    console.log(`activeSwitch::${String(value)}`);
  }

  /** Shows a rewarded video of the host, if it offers any. Used outside the shell. */
  private static playHostVideo(callback: VideoCallback): void {
    const host = platform();
    if (!host.playVideo) {
      callback(false, NO_VIDEO);
      return;
    }
    inputLock.lock(AndroidMgr);
    let isOpen = true;
    host.playVideo((isWatched, isShown = true) => {
      if (!isOpen) return;
      isOpen = false;
      AndroidMgr.endVideo(isWatched ? 'onSuccess' : isShown ? 'onAdClose' : 'onFail', callback);
    });
  }

  private static endVideo(answer: unknown, callback: VideoCallback): void {
    inputLock.unlock(AndroidMgr);
    if (answer === 'onSuccess') {
      EventMgr.instance.event(EventName.TASK_EVENT_VIDEO);
      callback(true);
    } else {
      callback(false, answer === 'onAdClose' ? VIDEO_CUT : NO_VIDEO);
    }
  }

  private static callAds(...methods: string[]): void {
    for (const method of methods) AndroidMgr.ADMgr?.call(method);
  }
}
