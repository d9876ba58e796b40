import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { loader } from '../engine/assets/Loader.ts';
import { inputLock } from '../engine/core/inputLock.ts';
import { globals } from '../engine/host/page.ts';
import { freshEngine, pass, steps } from '../engine/testing.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { GameConst } from '../shell/GameConst.ts';
import { changePlatform } from '../shell/platform/platform.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import type { UIBaseView } from '../shell/UIBaseView.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { AndroidMgr } from './AndroidMgr.ts';
import { ConfigMgr } from './config/ConfigMgr.ts';
import { UserData } from './UserData.ts';

/** A replacement for the shell's classes, with prepared answers. */
class Shell {
  calls: string[] = [];
  answers: Record<string, unknown> = {};
  private waiting = new Map<string, (text: unknown) => void>();

  createClass = () => ({
    call: (method: string, ...args: unknown[]) => {
      this.calls.push([method, ...args].join(' '));
      return this.answers[method];
    },
    callWithBack: (answer: (text: unknown) => void, method: string) => void this.waiting.set(method, answer),
  });

  answer(method: string, text: unknown): void {
    this.waiting.get(method)!(text);
  }
}

let shell: Shell;

beforeEach(() => {
  freshEngine();
  changePlatform({});
  shell = new Shell();
  globals['conch'] = {};
  globals['PlatformClass'] = shell;
  GameConst.switchArr = {};
  AndroidMgr.init();
});

afterEach(() => {
  delete globals['conch'];
  AndroidMgr.init();
});

it.each([
  ['onSuccess', [true]],
  ['onAdClose', [false, '视频未观看完整']],
  ['onFail', [false, '暂无广告,请稍后再试']],
  ['something new', [false, '暂无广告,请稍后再试']],
])('a video that ends with "%s" reports back once and unlocks the input', async (text, answer) => {
  const callback = vi.fn();
  AndroidMgr.playVideoAD(callback);
  expect(inputLock.isLocked).toBe(true);
  shell.answer('createRewardedVideoAd', text);
  shell.answer('createRewardedVideoAd', 'onSuccess');
  await steps(3);
  expect(callback.mock.calls).toEqual([answer]);
  expect(inputLock.isLocked).toBe(false);
});

it("without the shell the host's own video is used", () => {
  delete globals['conch'];
  AndroidMgr.init();
  const callback = vi.fn();
  AndroidMgr.playVideoAD(callback);
  changePlatform({ playVideo: done => done(true) });
  AndroidMgr.playVideoAD(callback);
  expect(callback.mock.calls).toEqual([[false, '暂无广告,请稍后再试'], [true]]);
});

it('logs in through the shell, unless a switch skips that', () => {
  const heard: string[] = [];
  EventMgr.instance.on(EventName.ANDROID_VIVO, heard, (text: string) => heard.push(text));
  AndroidMgr.login();
  shell.answer('login', 'true');
  shell.answer('login', 'no');
  GameConst.switchArr = { open1: true };
  shell.answers = { getisdebug: true };
  AndroidMgr.login();
  expect(heard).toEqual(['true', 'false', 'open1']);
});

it('shows a banner only with switch and consent', () => {
  AndroidMgr.setBannerVisible(true);
  GameConst.switchArr = { banner: true };
  shell.answers = { getisdebug: true };
  AndroidMgr.setBannerVisible(false);
  expect(shell.calls.filter(call => call !== 'getisdebug')).toEqual(['setBannerVisible false', 'showbanner false']);
});

it('the notice of an advertisement waits until the page is no longer black, and is dropped if the match ends before', async () => {
  vi.spyOn(ConfigMgr.instance, 'getPopupWindowCfg').mockReturnValue({ 2002: { id: 2002, title: '', triggerCondition: '成功转化', content: '休息一下' } });
  const top = vi.spyOn(UIMgr, 'topUI').mockReturnValue({ $uiConfig: UIConfig.GameView } as UIBaseView);
  const open = vi.spyOn(UIMgr, 'openUI').mockReturnValue(undefined);
  GameConst.switchArr = { zbzcp: true };
  shell.answers = { getisdebug: true };
  UserData.instance.guideWinTimes = 1;
  UIMgr.initPageAni();
  const prompt = async () => {
    UserData.instance.canshowTs = true;
    AndroidMgr.showInsertAd('zbzcp', '', '', 'game_zbz', 2002);
    await pass(1100);
  };
  const fade = async (isIn: boolean) => {
    void UIMgr.playDarkPageAni(isIn, { ms: 100, delayMs: 0 });
    await pass(300);
  };
  await prompt();
  expect(open.mock.calls).toEqual([[UIConfig.PopupView, { title: '成功转化', tips: '休息一下', typeId: 2002 }]]);
  await fade(true);
  await prompt();
  expect(open).toHaveBeenCalledTimes(1);
  await fade(false);
  expect(open).toHaveBeenCalledTimes(2);
  await fade(true);
  await prompt();
  top.mockReturnValue({ $uiConfig: UIConfig.CGView } as UIBaseView);
  await fade(false);
  expect(open).toHaveBeenCalledTimes(2);
  expect(shell.calls.filter(call => call === 'createInsertAd game_zbz')).toHaveLength(3);
  vi.restoreAllMocks();
});

it('sounds come from the shell\'s own folder', async () => {
  await loader.load('cfg/sound.json');
  expect(SoundMgr.instance.getFullUrlByName('clickGeneral')).toBe('appSounds/clickGeneral.ogg');
  delete globals['conch'];
  expect(SoundMgr.instance.getFullUrlByName('clickGeneral')).toBe('soundsP1/clickGeneral.mp3');
});

it('only the last requested music starts, and delayed sounds are cancelled', async () => {
  await loader.load('cfg/sound.json');
  delete globals['conch'];
  const sound = SoundMgr.instance;
  sound.playBGM(2);
  await pass(5);
  sound.playBGM(4);
  await pass(50);
  expect([sound.isBGM, sound.curType]).toEqual([true, 4]);
  sound.isOpenVoice = false;
  sound.playBGM(1);
  await pass(50);
  expect([sound.isBGM, sound.curType]).toEqual([false, 4]);
  sound.isOpenVoice = true;
});
