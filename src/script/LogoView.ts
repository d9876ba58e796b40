import { loader } from '../engine/assets/Loader.ts';
import { hideSplash } from '../engine/host/page.ts';
import { timer } from '../engine/time/timer.ts';
import { timeOnce } from '../engine/time/waits.ts';
import { AndroidMgr } from '../services/AndroidMgr.ts';
import { ResLoadMgr } from '../services/resources/ResLoadMgr.ts';
import { ServerApi } from '../services/server/ServerApi.ts';
import { UserData } from '../services/UserData.ts';
import { EventName } from '../shell/events/EventName.ts';
import { platform } from '../shell/platform/platform.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { LogoViewUI } from '../ui/view/LogoViewUI.ts';

const RETRY_GUARD_MS = 5000;
const SPLASH = 'loading/kaipin.png';
/** The loading screen's background, and one picture of its atlas, which loads the whole atlas. */
const NEXT = ['loading/logo_purple_bg.jpg', 'loading/logo_logo.png'];
const SPLASH_MS = 1500;

/** The splash screen. On hosts that require it, the player is logged in meanwhile. */
export class LogoView extends LogoViewUI {
  private finishLogin = false;
  /** Whether a retry was sent a moment ago, so that further taps are ignored. */
  private loginClickStage = false;

  override onAwake(): void {
    this.takeOverSplash();
    if (platform().isAndroid_Xiaomi) this.loginNetWork();
    else void this.nextView();
  }

  override onClosed(): void {
    loader.clearRes(SPLASH);
  }

  loginNetWork(): void {
    this.regEvent(EventName.ANDROID_VIVO, this.checkLogin);
    this.regClick(this, this.againLogin, 2000);
    AndroidMgr.login();
  }

  checkLogin(answer: string): void {
    // After a retry both requests may succeed.
    if (this.finishLogin) return;
    switch (answer) {
      case 'open1':
      case 'true':
      case 'nomainActivity':
        this.finishLogin = true;
        UserData.instance.checkToken();
        ServerApi.loginExecution();
        void this.nextView();
        break;
      case 'false':
        UIMgr.showTips('当前网络状况不佳或未登录,点击界面重新登录');
    }
  }

  againLogin(): void {
    if (this.finishLogin || this.loginClickStage) return;
    this.loginClickStage = true;
    timer.once(RETRY_GUARD_MS, this, () => (this.loginClickStage = false));
    AndroidMgr.login();
  }

  async nextView(): Promise<void> {
    // On a slow connection the splash stays until these have loaded. A black page would look broken.
    await Promise.all([timeOnce(SPLASH_MS, this), loader.loadEssential(NEXT).then(() => this.loadAhead())]);
    await UIMgr.playDarkPageAni(true, { ms: 500, delayMs: 0 });
    UIMgr.closeUI(UIConfig.LogoView);
    UIMgr.openUI(UIConfig.LoadingView);
    void UIMgr.playDarkPageAni(false, { delayMs: 500 });
  }

  /** Uses the time of the splash to load the tables. On WeChat they come in a package that the next screen loads. */
  private loadAhead(): void {
    if (!platform().isWechat) void ResLoadMgr.instance.loadConfig();
  }

  /** The page itself shows the same picture from the start. It's removed once ours has been drawn. */
  private takeOverSplash(): void {
    void loader.loadEssential([SPLASH]).then(() => timer.frameOnce(2, this, hideSplash));
  }
}
