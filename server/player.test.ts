import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { storage } from '../src/engine/host/storage.ts';
import { timeLimit } from '../src/engine/host/timeLimit.ts';
import { stage } from '../src/engine/stage/stage.ts';
import { freshEngine, pass } from '../src/engine/testing.ts';
import { clock } from '../src/engine/time/clock.ts';
import { wallTimer } from '../src/engine/time/timer.ts';
import { GameView } from '../src/hud/GameView.ts';
import { Main } from '../src/main.ts';
import { GameManager } from '../src/match/GameManager.ts';
import { leaveTab } from '../src/script/ElsewhereView.ts';
import { storageModules } from '../src/services/profile/storageModules.ts';
import { AesUtil } from '../src/services/server/AesUtil.ts';
import { CacheMgr } from '../src/services/server/CacheMgr.ts';
import { encipher } from '../src/services/server/cipher.ts';
import { ServerApi } from '../src/services/server/ServerApi.ts';
import { ServerData } from '../src/services/server/ServerData.ts';
import { useSettings } from '../src/services/server/settings.ts';
import { SwitchMgr } from '../src/services/SwitchMgr.ts';
import { UserData } from '../src/services/UserData.ts';
import { changePlatform } from '../src/shell/platform/platform.ts';
import { PlatformType } from '../src/shell/platform/PlatformType.ts';
import { UIConfig } from '../src/shell/UIConfig.ts';
import { UIMgr } from '../src/shell/UIMgr.ts';
import { exchanged, forgetAllButAccount, MemoryStore, newPage, openPage, settle, TestServer, uploaded } from './testing.ts';

vi.mock('../src/engine/host/timeLimit.ts', { spy: true });

const DAY = 24 * 3_600_000;
/** Each module is sent in its own request. */
const MODULES = 7;

let server: TestServer;
let device: MemoryStore;

beforeEach(async () => {
  freshEngine();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  device = new MemoryStore();
  storage.attach(device);
  changePlatform({ platType: PlatformType.None });
  server = await TestServer.open();
});

afterEach(async () => {
  vi.restoreAllMocks();
  vi.mocked(timeLimit).mockReset(); // `restoreAllMocks` leaves mocked modules as they are
  await server.close();
});

/** Starts a player with this many coins, on the device and on the server. */
async function playerWith(gold: number): Promise<UserData> {
  (await openPage()).gold = gold;
  await uploaded();
  const user = await openPage();
  await uploaded();
  return user;
}

/** Sends another number of coins, as another device with an earlier version of the game would. */
async function sendCoins(gold: number): Promise<void> {
  const storages = [{ module: 'currencyInfo', data: `{"_gold":${gold},"cacheTime":5}` }, { module: 'roleInfo', data: '{}' }];
  const request = ServerApi.makeRequestPackage({ storages }, ServerData.SET_USERDATA);
  await new Promise<unknown>(done => ServerApi.requestServerBus(request, done));
}

/** Repeats the log-in, as the game does after each failure. */
async function logInAgain(): Promise<UserData> {
  ServerApi.loginExecution();
  ServerApi.againLoginExecution();
  const { gold } = UserData.instance;
  await settle(() => UserData.instance.gold !== gold, 2000);
  return UserData.instance;
}

describe('the profile is kept', () => {
  it('if the browser only remembers the account', async () => {
    await playerWith(500);
    forgetAllButAccount();
    expect((await openPage()).gold).toBe(500);
  });

  it('if the server crashes before it confirms an upload', async () => {
    const user = await playerWith(500);
    user.gold = 700;
    void CacheMgr.instance.syncWithServer();
    await server.stop();
    await pass(1000);
    await server.start();
    expect((await openPage()).gold).toBe(700);
    await uploaded();
    forgetAllButAccount();
    expect((await openPage()).gold).toBe(700);
  });

  it("if confirmations and later uploads get lost, because the device's state is newer", async () => {
    const user = await playerWith(500);
    const { fetch } = globalThis;
    let requests = 0;
    const line = vi.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
      const answer = await fetch(...request);
      if (++requests === 1) return answer; // the download before the upload
      throw new TypeError('The line broke.');
    });
    user.gold = 600;
    await exchanged();
    expect(requests).toBe(1 + MODULES);
    line.mockRejectedValue(new TypeError('No line.'));
    user.gold = 700;
    await exchanged();
    line.mockRestore();
    user.gold = 900;
    expect((await openPage()).gold).toBe(900);
  });

  it('if the browser crashes after a match before it has stored anything', async () => {
    const user = await playerWith(500);
    user.gold = 900;
    await exchanged();
    forgetAllButAccount();
    expect((await openPage()).gold).toBe(900);
  });

  it('if a repeated log-in succeeds while the game is still loading', async () => {
    await playerWith(500);
    await server.stop();
    newPage();
    const sending = vi.spyOn(ServerApi, 'setBatchUserData');
    ServerApi.loginExecution();
    await pass(1000);
    await server.start();
    await settle(() => ServerData.instance.serverStorgeData, 2000);
    await pass(100);
    expect(sending).not.toHaveBeenCalled();
    UserData.instance.init();
    await uploaded();
    forgetAllButAccount();
    expect((await openPage()).gold).toBe(500);
  });

  const { setBatchUserData: upload } = ServerApi;
  it.each<[string, typeof upload]>([
    ['after the upload of this device has failed', async () => (ServerData.instance.defeatSetCache([]), await sendCoins(900), [])],
    ['between the download and the upload of this device', async (...modules) => (await sendCoins(900), upload(...modules))],
  ])('with the changes of both devices, if the other one has sent its own %s', async (_when, send) => {
    const user = await playerWith(500);
    const sending = vi.spyOn(ServerApi, 'setBatchUserData').mockImplementation(send);
    user.gold += 30;
    await exchanged();
    sending.mockRestore();
    await pass(120_000);
    await exchanged();
    forgetAllButAccount();
    expect((await openPage()).gold).toBe(930);
  });

  it('if the server was restarted while it received an upload, and has forgotten the first modules', async () => {
    const user = await playerWith(500);
    const { fetch } = globalThis;
    const received = JSON.stringify({ code: 0, data: encipher({ data: [] }, server.settings.secretKey) });
    let requests = 0;
    // The first request is the download before the upload.
    const line = vi.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => ([2, 3].includes(++requests) ? new Response(received) : fetch(...request)));
    user.gold = 700;
    await exchanged();
    line.mockRestore();
    await pass(120_000);
    await exchanged();
    forgetAllButAccount();
    expect((await openPage()).gold).toBe(700);
  });

  it('with everything that the player does on a slow connection, without a refused upload', async () => {
    const user = await playerWith(500);
    const { fetch } = globalThis;
    const line = vi.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
      const answer = await fetch(...request);
      await new Promise<void>(done => wallTimer.once(1500, {}, done));
      return answer;
    });
    const refused = vi.spyOn(ServerData.instance, 'defeatSetCache');
    for (const ms of [1200, 1200, 1200, 1200, 10_000]) {
      user.gold += 10;
      const next = clock.now() + ms;
      await settle(() => clock.now() > next, 2000);
    }
    expect(refused).not.toHaveBeenCalled();
    line.mockRestore();
    forgetAllButAccount();
    expect((await openPage()).gold).toBe(550);
  });

  it("and what was sent isn't added again, if the other device has continued with it", async () => {
    const user = await playerWith(500);
    user.gold += 30;
    await exchanged();
    await sendCoins(900);
    expect((await openPage()).gold).toBe(900);
  });

  it('with the chosen head icon, if a new device is already in use when the player is logged in', async () => {
    const user = await playerWith(500);
    for (const skin of [100102, 100202]) user.addRoleSkin(skin);
    user.headIconId = 2;
    await exchanged();
    forgetAllButAccount();
    newPage().init();
    await pass(100);
    ServerApi.loginExecution();
    await settle(() => UserData.instance.gold === 500);
    expect(UserData.instance.headIconId).toBe(2);
  });

  it("if the game was updated after an upload that the server couldn't confirm", async () => {
    await playerWith(500);
    await sendCoins(700);
    storage.remove('QLM4_UNSENT');
    // Earlier versions stored these MD5 sums of what they had sent.
    storage.set('QLM4_SENT_currencyInfo', '0cc175b9c0f1b6a831c399e269772661,00b8cae28850ce5471de7d82ebdee020');
    storage.set('QLM4_SENT_roleInfo', '99914b932bd37a50b983c5e7c90ae93b');
    storage.set('QLM4_gold', '900');
    expect((await openPage()).gold).toBe(900);
    await exchanged();
    expect(storage.get('QLM4_SENT_currencyInfo')).toBe(null);
    forgetAllButAccount();
    expect((await openPage()).gold).toBe(900);
  });

  it('if the device has lost the coins together with the list of unsent changes', async () => {
    await playerWith(500);
    for (const key of ['QLM4_gold', 'QLM4_UNSENT']) storage.remove(key);
    expect((await openPage()).gold).toBe(500);
  });

  it('if the coins were damaged when the game was updated', async () => {
    await playerWith(500);
    // Earlier versions stored the MD5 sums of what they had sent.
    for (const module of Object.keys(storageModules)) {
      const sent = JSON.stringify(CacheMgr.instance.getCacheData(module)[module]);
      storage.set(`QLM4_SENT_${module}`, AesUtil.getMD5(sent.replace(/"cacheTime":\d+,?/, '')));
    }
    for (const key of ['QLM4_UNSENT', 'QLM4_pastDays']) storage.remove(key);
    storage.set('QLM4_gold', '{');
    expect((await openPage()).gold).toBe(500);
  });

  it('with all readable changes, if some in the list of unsent ones are damaged', async () => {
    await playerWith(500);
    await sendCoins(900);
    storage.set('QLM4_UNSENT', '{"device":"phone1","last":9,"list":[null,{"number":8},{"number":9,"change":{"_gold":30}}]}');
    expect((await openPage()).gold).toBe(930);
  });

  it.each([['{'], [null], ['1e999']])('if the device has %s in place of the coins', async text => {
    await playerWith(500);
    if (text === null) storage.remove('QLM4_gold');
    else storage.set('QLM4_gold', text);
    expect((await openPage()).gold).toBe(500);
    await exchanged();
    forgetAllButAccount();
    expect((await openPage()).gold).toBe(500);
  });

  it.each([['at the next start', openPage], ['in the running game', logInAgain]])('if the device has lost it and the server is only available %s', async (_case, comeBack) => {
    const rich = await playerWith(500);
    rich.addProp(30101, 3);
    rich.addRoleSkin(100202);
    rich.setPlayerName('小夜');
    await openPage();
    await uploaded();
    for (const name of ['gold', 'props', 'roleSkins', 'playerName']) storage.set(`QLM4_${name}`, '{');
    storage.remove('QLM4_playerName');
    await server.stop();
    const user = newPage();
    user.init();
    user.gold += 50;
    user.addProp(30101, 1);
    user.addRoleSkin(100302);
    void CacheMgr.instance.syncWithServer();
    await pass(1000);
    await server.start();
    const again = await comeBack();
    expect([again.gold, again.getprops(30101), again.roleSkins, again.getPlayerName()]).toEqual([550, 4, [100202, 100302], '小夜']);
    await exchanged();
    forgetAllButAccount();
    expect((await openPage()).gold).toBe(550);
  });

  it("if the server's database is damaged, which is kept under another name", async () => {
    await playerWith(500);
    const [file] = await readdir(server.players);
    await writeFile(join(server.players, file!), '{"modules":');
    await server.stop();
    await server.start();
    expect((await openPage()).gold).toBe(500);
    expect(await readdir(server.players)).toContain(`${file}.broken`);
  });

  it("if the device's storage is full", async () => {
    const user = await playerWith(5);
    // The tutorial does the same. It mustn't look as if the device had lost the profile.
    user.init();
    device.isFull = true;
    user.gold = 500;
    user.addProp(30101, 3);
    await exchanged();
    storage.attach(device);
    const again = await openPage();
    expect([again.gold, again.getprops(30101)]).toEqual([500, 3]);
  });

  it("if WeChat's token is still valid, but the device's clock is wrong", async () => {
    await playerWith(500);
    const { token } = ServerData.instance;
    forgetAllButAccount();
    storage.set('QLM4_loginToken', token);
    server.ahead = DAY;
    changePlatform({ platType: PlatformType.Wechat, login: answer => answer({ code: 0 }) });
    const attempts = vi.spyOn(ServerApi, 'loginVerify');
    expect((await openPage()).gold).toBe(500);
    expect(attempts).toHaveBeenCalledOnce();
  });

  it('and log-in tokens never leave the device', async () => {
    await openPage();
    UserData.instance.LoginToken = 'secret-token';
    await openPage();
    await uploaded();
    const texts = await Promise.all((await readdir(server.players)).map(file => readFile(join(server.players, file), 'utf8')));
    expect(texts.join()).not.toContain('secret-token');
  });
});

describe('the game continues', () => {
  it('without the server, and logs in as soon as it is available', async () => {
    await server.stop();
    const attempts = vi.spyOn(ServerApi, 'loginVerify');
    ServerApi.loginExecution();
    await settle(() => attempts.mock.calls.length >= 2, 2000);
    const before = attempts.mock.calls.length;
    await server.start();
    await settle(() => ServerData.instance.token !== '', 2000);
    expect(attempts.mock.calls.length - before).toBeLessThanOrEqual(2);
  });

  it.each([
    ['a page instead of data', '<html>Log in to this network</html>'],
    ['a list', '[]'],
    ['only a success code', '{"code":0,"success":true}'],
    ['values of wrong types', '{"code":0,"data":{"data":{"token":7}},"svrts":"soon","success":true,"biz":{"switchCode":1}}'],
    ['unknown modules', '{"code":0,"data":{"data":[null,{"module":5}]},"success":true,"biz":[]}'],
    ['data that was encrypted with another key', JSON.stringify({ code: 0, data: encipher({ data: [] }, 'k'.repeat(32)) })],
  ])('while the server sends %s, and catches up afterwards', async (_case, answer) => {
    await playerWith(500);
    await server.stop();
    await server.startNonsense(answer);
    const user = newPage();
    ServerApi.loginExecution();
    await Promise.all([SwitchMgr.switchget(), ServerApi.getTimestamp()]);
    await pass(1000);
    user.init();
    user.gold += 200;
    void CacheMgr.instance.syncWithServer();
    await pass(1000);
    await server.stop();
    await server.start();
    await uploaded(2000);
    forgetAllButAccount();
    expect((await openPage()).gold).toBe(700);
  });

  it('if the server answers too slowly', async () => {
    await playerWith(500);
    vi.mocked(timeLimit).mockImplementation(ms => AbortSignal.timeout(ms / 100));
    const { fetch } = globalThis;
    vi.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
      await new Promise((_, reject) => options!.signal!.addEventListener('abort', () => reject(options!.signal!.reason as Error)));
      return fetch(url, options);
    });
    const user = newPage();
    const attempts = vi.spyOn(ServerApi, 'loginVerify');
    ServerApi.loginExecution();
    await settle(() => attempts.mock.calls.length === 2, 2000);
    user.init();
    expect(user.gold).toBe(500);
  });
});

it.each([PlatformType.None, String(PlatformType.None)])('web players keep the number that the server gave them, if the platform tells its type as %j', async type => {
  changePlatform({ platType: type as number });
  const { userId } = await openPage();
  expect((await openPage()).userId).toBe(userId);
  storage.attach(new MemoryStore());
  expect([-1, 555, userId]).not.toContain((await openPage()).userId);
});

describe('a request to the server', () => {
  const ask = (onSuccess: () => void, onFailure: () => void) =>
    ServerApi.requestServerBus(ServerApi.makeRequestPackage('小夜', ServerData.BADWORDS_FILTRATION), onSuccess, onFailure);

  it('gets its own answer, also if several are sent at the same time', async () => {
    const [onSuccess, onFailure] = [vi.fn(), vi.fn()];
    for (let i = 0; i < 3; i++) ask(onSuccess, onFailure);
    await settle(() => onSuccess.mock.calls.length + onFailure.mock.calls.length === 3);
    expect(onFailure).not.toHaveBeenCalled();
  });

  it('fails asynchronously without settings', async () => {
    useSettings(undefined);
    let isWaiting = false;
    const answer = new Promise(done => ask(() => done('success'), () => done(isWaiting)));
    isWaiting = true;
    expect(await answer).toBe(true);
  });
});

it.each([
  ['never answered', 0, 1],
  ['answered five minutes ago', 300_000, 1],
])('requests the time again if the server has %s', (_case, age, times) => {
  const asking = vi.spyOn(ServerApi, 'getTimestamp').mockResolvedValue();
  ServerData.instance.serveTimestamp = age && clock.now() - age;
  ServerData.instance.timeDifferenceValue = 0;
  GameManager.instance.checkTimeChange();
  expect(asking).toHaveBeenCalledTimes(times);
});

it('of two tabs the earlier one stops with a message, and sends and stores nothing more', async () => {
  const user = await playerWith(500);
  await leaveTab();
  const notice = stage.children.at(-1)!;
  user.gold = 5;
  void CacheMgr.instance.syncWithServer();
  await pass(500);
  expect([clock.isPaused, storage.get('QLM4_gold'), 'btn_ok' in notice]).toEqual([true, '500', true]);
  notice.destroy();
  storage.isFrozen = false;
  clock.resume('elsewhere');
  forgetAllButAccount();
  expect((await openPage()).gold).toBe(500);
});

describe('after midnight in UTC+8 the daily counters are reset once', () => {
  it('at the next start', async () => {
    (await openPage()).dailyHideTimes = 3;
    server.ahead = DAY;
    const user = await openPage();
    expect(user.dailyHideTimes).toBe(0);
    user.dailyHideTimes = 2;
    expect((await openPage()).dailyHideTimes).toBe(2);
  });

  it('before the title appears at the first start, so that nothing can be claimed twice', async () => {
    new Main();
    const user = newPage();
    const title = UIMgr.openUI(UIConfig.LoadingView)!;
    await settle(() => title.btn_enter.visible, 1000);
    expect(user.checkNewDay()).toBe(false);
    expect(ServerData.instance.serveTimestamp).toBeGreaterThan(0);
    UIMgr.closeUI(UIConfig.LoadingView);
  });

  it('within five minutes in a running game', async () => {
    new Main();
    GameManager.instance.init(new GameView());
    const user = await openPage();
    await exchanged();
    user.dailyHideTimes = 3;
    server.ahead = DAY;
    const midnight = clock.now();
    await pass(200_000);
    expect(user.dailyHideTimes).toBe(3);
    await settle(() => user.dailyHideTimes === 0, 5000);
    // The answer takes a moment, longer on a busy machine.
    expect(clock.now() - midnight).toBeLessThanOrEqual(301_000);
  });
});
