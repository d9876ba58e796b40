import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { loader } from './engine/assets/Loader.ts';
import { engine } from './engine/Engine.ts';
import { globals } from './engine/host/page.ts';
import { storage } from './engine/host/storage.ts';
import { sounds } from './engine/sound/sounds.ts';
import { stage } from './engine/stage/stage.ts';
import { freshEngine, pass, steps } from './engine/testing.ts';
import { clock } from './engine/time/clock.ts';
import { Main } from './main.ts';
import { openHud } from './script/enterHome.ts';
import { StoredProfile } from './services/profile/StoredProfile.ts';
import { fieldNames } from './services/profile/storedFields.ts';
import { StartAtlases } from './services/resources/startImages.ts';
import { ServerApi } from './services/server/ServerApi.ts';
import { ServerData } from './services/server/ServerData.ts';
import { UserData } from './services/UserData.ts';
import { GameConst } from './shell/GameConst.ts';
import { changePlatform, type Platform } from './shell/platform/platform.ts';
import { PlatformType } from './shell/platform/PlatformType.ts';
import { UIConfig } from './shell/UIConfig.ts';
import { UIMgr } from './shell/UIMgr.ts';

/** Starts the whole game without a screen, and lets it run until `until` returns true. */
async function start(host: Partial<Platform>, until: () => unknown): Promise<void> {
  changePlatform(host);
  void new Main().start();
  for (let i = 0; i < 600 && !until(); i++) {
    await steps(6);
    await new Promise(done => setTimeout(done, 1));
  }
  expect(until()).toBeTruthy();
}

const loading = () => UIMgr.findUI(UIConfig.LoadingView);
const title = () => loading()?.btn_enter.visible;

beforeEach(() => {
  freshEngine();
  stage.setDisplay(1334, 750);
  storage.attach(undefined);
  for (const screen of [...UIMgr._uiArray]) UIMgr.closeUI(screen.$uiConfig);
  vi.spyOn(ServerApi, 'loginExecution').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

afterEach(() => vi.restoreAllMocks());

describe('the game starts', () => {
  it('with the splash, and ends at the title', async () => {
    await start({ platType: PlatformType.None }, () => UIMgr.findUI(UIConfig.LogoView));
    await pass(1700);
    expect(UIMgr.topUI()!.$uiConfig).toBe(UIConfig.LogoView);
    // the pictures of the next screen are loaded in real time
    for (let i = 0; i < 300 && !loading(); i++) await steps(6).then(() => new Promise(done => setTimeout(done, 1)));
    expect(UIMgr.topUI()!.$uiConfig).toBe(UIConfig.LoadingView);
    expect(ServerApi.loginExecution).toHaveBeenCalledOnce();
    for (let i = 0; i < 300 && !title(); i++) await steps(6).then(() => new Promise(done => setTimeout(done, 1)));
    expect(title()).toBe(true);
    expect(loading()!.closebetatest.visible).toBe(true);
  });

  it.each(['5', '{'])('even if every stored value is %s', async rubbish => {
    const keys = ['um_onceMap', 's_setSound', 'cacheTime', '_serveAccountId', ...fieldNames.map(StoredProfile.storageKey)];
    for (const key of keys) storage.set(key, rubbish);
    await start({ platType: PlatformType.None }, title);
  });

  it('without a log-in if the host has none', async () => {
    await start({ platType: PlatformType.None, isAndroid_Xiaomi: false }, () => UIMgr.findUI(UIConfig.LoadingView));
    expect(ServerApi.loginExecution).not.toHaveBeenCalled();
  });

  it('and is paused and silent while the host hides it', async () => {
    let hide = () => {};
    let show = () => {};
    const rest = vi.spyOn(sounds, 'rest');
    await start({ platType: PlatformType.None, onHide: callback => void (hide = callback), onShow: callback => void (show = callback) }, () => UIMgr.findUI(UIConfig.LogoView));
    hide();
    const { currTimer } = clock;
    await pass(5000);
    expect(clock.currTimer).toBe(currTimer);
    expect(rest).toHaveBeenLastCalledWith('host', true);
    show();
    await pass(100);
    expect(clock.currTimer).toBeGreaterThan(currTimer);
    expect(rest).toHaveBeenLastCalledWith('host', false);
  });

  it('on WeChat with its packages, even if one of them fails', async () => {
    const asked: string[] = [];
    const loadSubpackage = (name: string) => {
      asked.push(name);
      return name === 'cfg' ? Promise.reject(new Error('no line')) : Promise.resolve();
    };
    await start({ platType: PlatformType.Wechat, isAndroid_Xiaomi: false, loadSubpackage }, title);
    expect(asked).toEqual(['res', 'cfg']);
  });

  it('on WeChat with the folders from the resource server', async () => {
    const { formatUrl } = loader;
    globals['wx'] = {};
    GameConst.CDN = 'https://files.example/';
    await start({ platType: PlatformType.Wechat }, () => UIMgr.findUI(UIConfig.LogoView));
    expect(['scene/a.json', 'loading/b.png'].map(url => loader.formatUrl(url))).toEqual(['https://files.example/wechat/a_202309272200/scene/a.json', 'loading/b.png']);
    delete globals['wx'];
    loader.formatUrl = formatUrl;
    GameConst.CDN = '';
  });

  it('and publishes global names for the console', async () => {
    await start({ platType: PlatformType.None }, () => UIMgr.findUI(UIConfig.LogoView));
    expect(globals).toMatchObject({ UserData, GameConst, UIMgr });
  });
});

it('players who return to the open game the next morning get the gift of the new day at once', async () => {
  let show = () => {};
  await start({ platType: PlatformType.None, isAndroid_Xiaomi: false, onShow: callback => void (show = callback) }, title);
  openHud();
  const user = UserData.instance;
  const askTime = vi.spyOn(ServerApi, 'getTimestamp').mockImplementation(async () => void (ServerData.instance.serveTimestamp = clock.now()));
  await askTime();
  user.checkNewDay();
  user.canSign = false;
  engine.useSteppedTime(clock.now() + 24 * 3_600_000);
  show();
  await steps(2);
  expect(user.canSign).toBe(true);
});

it('the release notes appear once a day and can be closed', async () => {
  await start({ platType: PlatformType.None, isAndroid_Xiaomi: false }, title);
  UserData.instance.issurestartgame = false;
  const view = loading()!;
  const enter = vi.spyOn(view as unknown as { enter(): void }, 'enter').mockImplementation(() => {});
  view.enterGame();
  expect([view.closebetatest.visible, enter.mock.calls.length]).toEqual([true, 0]);
  await pass(600);
  const { no } = view.closebetatest;
  const cross = no.localToGlobal({ x: no.width / 2, y: no.height / 2 });
  stage.pointer('down', cross.x, cross.y);
  stage.pointer('up', cross.x, cross.y);
  expect([view.closebetatest.visible, enter.mock.calls.length, UserData.instance.issurestartgame]).toEqual([false, 1, true]);
});

it('without a connection the player returns to the title with a message, and can enter later', async () => {
  await start({ platType: PlatformType.None, isAndroid_Xiaomi: false }, title);
  Object.assign(UserData.instance, { issurestartgame: true, isnoviciate: false });
  const tips = vi.spyOn(UIMgr, 'showTips');
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { source, retryNum } = loader;
  Object.assign(loader, { source: () => Promise.reject(new Error('cut')), retryNum: 0 });
  loader.clearRes(StartAtlases.game);
  loading()!.enterGame();
  expect(title()).toBe(false);
  for (let i = 0; i < 300 && !title(); i++) await steps(6).then(() => new Promise(done => setTimeout(done, 1)));
  expect([title(), tips.mock.lastCall]).toEqual([true, ['网络异常，请检查网络~']]);
  Object.assign(loader, { source, retryNum });
  loading()!.enterGame();
  for (let i = 0; i < 300 && loading(); i++) await steps(6).then(() => new Promise(done => setTimeout(done, 1)));
  expect(UIMgr.findUI(UIConfig.IndexView)).toBeTruthy();
});
