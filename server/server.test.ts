import { mkdtemp, readdir, readFile, rm, writeFile } from 'node:fs/promises';
import type { Server } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { storage, type TextStore } from '../src/engine/host/storage.ts';
import { freshEngine, pass, START_NOW } from '../src/engine/testing.ts';
import { clock } from '../src/engine/time/clock.ts';
import { EventMgr } from '../src/shell/events/EventMgr.ts';
import { changePlatform } from '../src/shell/platform/platform.ts';
import { PlatformType } from '../src/shell/platform/PlatformType.ts';
import { CacheMgr } from '../src/services/server/CacheMgr.ts';
import { decipher, encipher, signature } from '../src/services/server/cipher.ts';
import { ServerApi } from '../src/services/server/ServerApi.ts';
import { ServerData } from '../src/services/server/ServerData.ts';
import { useSettings, type Settings } from '../src/services/server/settings.ts';
import { UserData } from '../src/services/UserData.ts';
import { listen } from './listen.ts';
import { pageSettings } from './settings.ts';

let folder: string;
let server: Server;
let settings: Settings;
let serverClock = 0;

/** A browser's storage that outlives the "page". */
function memoryStore(): TextStore {
  const items = new Map<string, string>();
  return {
    get length() { return items.size; },
    key: index => [...items.keys()][index] ?? null,
    getItem: key => items.get(key) ?? null,
    setItem: (key, value) => void items.set(key, value),
    removeItem: key => void items.delete(key),
  };
}

async function startServer(): Promise<void> {
  const running = await listen({ pages: folder, data: join(folder, 'players'), settingsFile: join(folder, 'settings.json'), port: 0, now: () => clock.now() + serverClock });
  server = running.server;
  settings = pageSettings(running.settings);
  settings.ServerUrl = settings.ServerPingUrl = `${running.address}quillmarsh4/`;
  settings.Host = `${running.address}backstage/`;
}

const stopServer = () => new Promise<unknown>(done => { server.closeAllConnections(); server.close(done); });

/** Lets requests go there and back while game time moves on. */
async function settle(until: () => boolean, ms = 200): Promise<void> {
  for (let i = 0; i < 300 && !until(); i++) {
    await pass(ms / 10);
    await new Promise(done => setTimeout(done, 2));
  }
  expect(until()).toBe(true);
}

/** Opens the page anew: everything but the device's storage is forgotten. */
async function openPage(): Promise<UserData> {
  EventMgr.instance.offAllCaller(CacheMgr.instance);
  Object.assign(ServerData.instance, { token: '', serverStorgeData: null, serverCacheVersion: {}, serveTimestamp: 0, timeDifferenceValue: 0 });
  Object.assign(UserData.instance, new UserData());
  CacheMgr.instance.init();
  ServerApi.loginExecution();
  await settle(() => ServerData.instance.serverStorgeData !== null);
  UserData.instance.init();
  return UserData.instance;
}

/** Waits until the server has a newer copy of everything. */
async function uploaded(): Promise<void> {
  const before = { ...ServerData.instance.serverCacheVersion };
  await settle(() => Object.entries(ServerData.instance.serverCacheVersion).every(([module, version]) => version > before[module]!));
}

beforeEach(async () => {
  freshEngine();
  serverClock = 0;
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  folder = await mkdtemp(join(tmpdir(), 'quillmarsh-'));
  storage.attach(memoryStore());
  changePlatform({ platType: PlatformType.None });
  await startServer();
  useSettings(settings);
});

afterEach(async () => {
  await stopServer();
  await rm(folder, { recursive: true });
  useSettings(undefined);
  vi.restoreAllMocks();
});

describe('the player keeps his things', () => {
  it('after the browser forgot everything but the account', async () => {
    (await openPage()).gold = 500;
    await uploaded();
    await openPage();
    await uploaded();
    const account = storage.get('_serveAccountId')!;
    storage.attach(memoryStore());
    storage.set('_serveAccountId', account);
    expect((await openPage()).gold).toBe(500);
  });

  it('when the server dies before it could answer an upload, and comes back', async () => {
    (await openPage()).gold = 500;
    await uploaded();
    await openPage();
    await stopServer();
    await pass(1000);
    await startServer();
    useSettings(settings);
    UserData.instance.gold = 700;
    expect((await openPage()).gold).toBe(700);
    await uploaded();
    const account = storage.get('_serveAccountId')!;
    storage.attach(memoryStore());
    storage.set('_serveAccountId', account);
    expect((await openPage()).gold).toBe(700);
  });

  it('when the receipt of an upload got lost: what was played since is newer', async () => {
    (await openPage()).gold = 500;
    await uploaded();
    await openPage();
    await uploaded();
    for (const key of storage.keys()) if (key.includes('LOCALSTAGESIGN')) storage.set(key, '1');
    UserData.instance.gold = 900;
    expect((await openPage()).gold).toBe(900);
  });

  it('when his file on the server is spoilt, which is kept aside', async () => {
    (await openPage()).gold = 500;
    await uploaded();
    await openPage();
    await uploaded();
    const players = join(folder, 'players');
    const [file] = await readdir(players);
    await writeFile(join(players, file!), '{"modules":');
    await stopServer();
    await startServer();
    useSettings(settings);
    expect((await openPage()).gold).toBe(500);
    expect(await readdir(players)).toContain(`${file}.broken`);
  });

  it('and no log-in token ever leaves the device', async () => {
    await openPage();
    UserData.instance.LoginToken = 'secret-token';
    await openPage();
    await uploaded();
    const players = join(folder, 'players');
    const texts = await Promise.all((await readdir(players)).map(file => readFile(join(players, file), 'utf8')));
    expect(texts.join()).not.toContain('secret-token');
  });
});

it('logs in by itself once a server that was off is there, one attempt at a time', async () => {
  await stopServer();
  const attempts = vi.spyOn(ServerApi, 'loginVerify');
  ServerApi.loginExecution();
  await settle(() => attempts.mock.calls.length >= 2, 2000);
  const before = attempts.mock.calls.length;
  await startServer();
  useSettings(settings);
  await settle(() => ServerData.instance.token !== '', 2000);
  expect(attempts.mock.calls.length - before).toBeLessThanOrEqual(2);
});

describe('the server', () => {
  const send = async (envelope: object) => {
    const response = await fetch(`${settings.ServerUrl}game`, { method: 'POST', body: JSON.stringify(envelope) });
    return (await response.json()) as { code: number; svrts: number; data?: string };
  };
  const seal = (path: string, query: unknown, { ts = clock.now(), token = '' } = {}) => {
    const data = encipher({ query: JSON.stringify(query), path, headers: token ? { 'vemb-game-user-token': token } : {} }, settings.secretKey);
    return { ts, data, sign: signature(data, ts, settings.secretKey) };
  };
  const payload = <T>(reply: { data?: string }) => decipher<{ data: T }>(reply.data!, settings.secretKey).data;
  const logIn = async () => payload<{ token: string }>(await send(seal('auth/1001', { username: 'abc', password: '' }))).token;

  it.each([
    ['a wrong signature', 1000, () => ({ ...seal('storage/get', { modules: ['itemInfo'] }), sign: 'x' })],
    ['an old time stamp', 1000, (token: string) => seal('storage/get', { modules: ['itemInfo'] }, { token, ts: START_NOW - 6 * 60_000 })],
    ['nobody logged in', 100, () => seal('storage/get', { modules: ['itemInfo'] })],
    ['a token of somebody else', 100, (token: string) => seal('storage/get', { modules: ['itemInfo'] }, { token: `a${token}` })],
    ['an unknown path', 1002, (token: string) => seal('storage/../x', {}, { token })],
    ['a module name that is none', 2003, (token: string) => seal('storage/set', { storages: [{ module: '../x', data: '' }] }, { token })],
    ['a wrong device password', 2004, () => seal('auth/11001', { username: 'phone', password: 'x' })],
    ['no envelope at all', 1000, () => []],
  ])('refuses %s, and tells its time all the same', async (_case, code, make) => {
    const reply = await send(make(await logIn()));
    expect(reply).toEqual({ code, svrts: clock.now() });
  });

  it('takes a request once', async () => {
    const request = seal('storage/get', { modules: ['itemInfo'] }, { token: await logIn() });
    expect((await send(request)).code).toBe(0);
    expect((await send(request)).code).toBe(1003);
  });

  it('lets a player with a wrong clock log in, and answers each module asked for', async () => {
    const reply = await send(seal('auth/1001', { username: 'abc', password: '' }, { ts: 12345 }));
    const { token } = payload<{ token: string }>(reply);
    const records = payload(await send(seal('storage/get', { modules: ['itemInfo', 'taskInfo'] }, { token })));
    expect(records).toEqual([{ module: 'itemInfo', updatetime: '', data: '' }, { module: 'taskInfo', updatetime: '', data: '' }]);
  });

  it('tells the time and the switches without an envelope, and hands out no file beside the game', async () => {
    const base = settings.ServerUrl.replace('quillmarsh4/', '');
    expect(await (await fetch(`${settings.ServerPingUrl}ping?ts=1`, { method: 'POST', body: '{}' })).json()).toEqual({ svrts: clock.now() });
    expect(await (await fetch(`${settings.Host}sdk/game/switch?appid=1`)).json()).toMatchObject({ success: true });
    await writeFile(join(folder, 'index.html'), 'game');
    expect(await (await fetch(base)).text()).toBe('game');
    expect((await fetch(`${base}..%2f..%2fetc%2fpasswd`)).status).toBe(404);
  });
});
