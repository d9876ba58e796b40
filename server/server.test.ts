import { once } from 'node:events';
import { mkdir, readFile, utimes, writeFile } from 'node:fs/promises';
import { connect } from 'node:net';
import { join } from 'node:path';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import type * as Files from 'node:fs';
import type * as Zlib from 'node:zlib';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { freshEngine, START_NOW } from '../src/engine/testing.ts';
import { clock } from '../src/engine/time/clock.ts';
import { ConfigTables } from '../src/services/config/ConfigTables.ts';
import { storageModules } from '../src/services/profile/storageModules.ts';
import { storedFields, type FieldName } from '../src/services/profile/storedFields.ts';
import { decipher, encipher, signature } from '../src/services/server/cipher.ts';
import { changePlatform } from '../src/shell/platform/platform.ts';
import { GameServer } from './GameServer.ts';
import { PlayerStore } from './PlayerStore.ts';
import { readSettings } from './settings.ts';
import { TestServer } from './testing.ts';
import { UnfinishedSaves } from './UnfinishedSaves.ts';

const packing = vi.hoisted(() => vi.fn());
vi.mock('node:zlib', async original => {
  const zlib = await original<typeof Zlib>();
  packing.mockImplementation(zlib.brotliCompress);
  return { ...zlib, brotliCompress: packing };
});

const freeSpace = vi.hoisted(() => vi.fn());
vi.mock('node:fs', async original => {
  const files = await original<typeof Files>();
  freeSpace.mockImplementation(files.statfsSync);
  return { ...files, statfsSync: freeSpace };
});

setFlagsFromString('--expose-gc');
const collectGarbage = runInNewContext('gc') as () => void;
function heapUsed(): number {
  collectGarbage();
  return process.memoryUsage().heapUsed;
}

let server: TestServer;

beforeEach(async () => {
  freshEngine();
  changePlatform(undefined);
  server = await TestServer.open();
});
afterEach(() => server.close());

describe('the server', () => {
  const send = async (envelope: object) => {
    const response = await fetch(`${server.settings.ServerUrl}game`, { method: 'POST', body: JSON.stringify(envelope) });
    return (await response.json()) as { code: number; svrts: number; data?: string };
  };
  const seal = (path: string, query: unknown, { ts = clock.now(), token = '' } = {}) => {
    const data = encipher({ query: JSON.stringify(query), path, headers: token ? { 'vemb-game-user-token': token } : {} }, server.settings.secretKey);
    return { ts, data, sign: signature(data, ts, server.settings.secretKey) };
  };
  const payload = <T>(reply: { data?: string }) => decipher<{ data: T }>(reply.data!, server.settings.secretKey).data;
  const logIn = async (username = 'abc') => payload<{ token: string }>(await send(seal('auth/1001', { username, password: '' }))).token;

  it.each([
    ['a wrong signature', 1000, () => ({ ...seal('storage/get', { modules: ['itemInfo'] }), sign: 'x' })],
    ['an old timestamp', 1000, (token: string) => seal('storage/get', { modules: ['itemInfo'] }, { token, ts: START_NOW - 6 * 60_000 })],
    ['no log-in', 100, () => seal('storage/get', { modules: ['itemInfo'] })],
    ['the token of another player', 100, (token: string) => seal('storage/get', { modules: ['itemInfo'] }, { token: `a${token}` })],
    ['an unknown path', 1002, (token: string) => seal('storage/../x', {}, { token })],
    ['an invalid module name', 2003, (token: string) => seal('storage/set', { storages: [{ module: '../x', data: '' }] }, { token })],
    ['a wrong device password', 2004, () => seal('auth/11001', { username: 'phone', password: 'x' })],
    ['no data', 1000, () => []],
  ])('refuses %s, and tells its time all the same', async (_case, code, make) => {
    const reply = await send(make(await logIn()));
    expect(reply).toEqual({ code, svrts: clock.now() });
  });

  it('stores at most 20 modules and 30 kB per player', async () => {
    const token = await logIn();
    const upload = async (modules: string[], data = '{}') => (await send(seal('storage/set', { storages: modules.map(module => ({ module, data })) }, { token }))).code;
    const names = Array.from({ length: 21 }, (_, i) => `module${i}`);
    expect(await upload(names.slice(0, 19))).toBe(0);
    expect(await upload(names.slice(19))).toBe(2003);
    expect(await upload(names.slice(19, 20))).toBe(0);
    expect(await upload(names.slice(0, 2), 'x'.repeat(16_000))).toBe(2003);
    expect(await upload(names.slice(0, 1), 'x'.repeat(16_000))).toBe(0);
  });

  it('accepts the profile of a player who owns everything and has claimed all rewards', async () => {
    const ids = async (table: string) => Object.keys(JSON.parse(await readFile(`public/${table}`, 'utf8')) as object).map(Number);
    const { goods, skinRole, skinMonster, bountyTask } = ConfigTables;
    const [allGoods, allSkins, allRewards] = [await ids(goods), [...(await ids(skinRole)), ...(await ids(skinMonster))], await ids(bountyTask)];
    const fullest = (name: FieldName): unknown => {
      const { initial } = storedFields[name];
      if (Array.isArray(initial)) return allRewards;
      if (typeof initial === 'object') return Object.fromEntries((name === '_props' ? allGoods : allSkins).map(id => [id, 9_999_999]));
      return typeof initial === 'number' ? START_NOW : '名'.repeat(12);
    };
    const others = { cacheTime: START_NOW, lastChanges: Object.fromEntries(Array.from({ length: 30 }, (_, i) => [`phone${i}`, START_NOW])) };
    const storages = Object.entries(storageModules).map(([module, fields]) => ({
      module,
      data: JSON.stringify(Object.fromEntries(fields.map(name => [name, name in others ? others[name as keyof typeof others] : fullest(name as FieldName)]))),
    }));
    expect((await send(seal('storage/set', { storages }, { token: await logIn() }))).code).toBe(0);
  });

  it('keeps the last free space on the disk for known players', async () => {
    const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
    let ts = clock.now();
    const ask = async (token: string, path: string) => (await send(seal(path, { storages: [{ module: 'itemInfo', data: '{}' }] }, { token, ts: ts++ }))).code;
    const [known, fresh] = [await logIn('known'), await logIn('fresh')];
    expect(await ask(known, 'storage/set')).toBe(0);
    for (let i = 0; i < 2; i++) freeSpace.mockReturnValueOnce({ bavail: 20_000, bsize: 4096 });
    expect([await ask(known, 'storage/set'), await ask(fresh, 'storage/set'), await ask(fresh, 'vip/add_watch_count')]).toEqual([0, 3003, 3003]);
    expect(complaint).toHaveBeenCalledOnce();
    complaint.mockRestore();
    expect(await ask(fresh, 'storage/set')).toBe(0);
  });

  it('gives a device a number that stays when the keys change, and from which its id can not be computed', async () => {
    const logInAs = async (username: string) => payload<{ token: string; userid: number }>(await send(seal('auth/11001', { username, password: server.settings.androidPassword })));
    const [phone, tablet] = [await logInAs('phone'), await logInAs('tablet')];
    await send(seal('storage/set', { storages: [{ module: 'itemInfo', data: '{}' }] }, { token: phone.token }));
    expect((await logInAs('tablet')).userid).toBe(tablet.userid);
    await server.stop();
    const file = join(server.folder, 'settings.json');
    await writeFile(file, JSON.stringify({ ...readSettings(file), tokenKey: 'another' }));
    await server.start();
    expect((await logInAs('phone')).userid).toBe(phone.userid);
    // Nothing is stored for it. If its number were the same, it would only depend on the id.
    expect((await logInAs('tablet')).userid).not.toBe(tablet.userid);
  });

  it('rejects repeated requests', async () => {
    const request = seal('storage/get', { modules: ['itemInfo'] }, { token: await logIn() });
    expect((await send(request)).code).toBe(0);
    expect((await send(request)).code).toBe(1003);
  });

  it.each([
    ['set back by an hour', -3_600_000],
    ['corrected after being a year ahead', -365 * 24 * 3_600_000],
  ])('takes uploads at once when its clock is %s', async (_case, change) => {
    const token = await logIn();
    server.ahead = change;
    const ts = clock.now() + change;
    expect((await send(seal('storage/set', { storages: [{ module: 'itemInfo', data: '{}' }] }, { token, ts }))).code).toBe(0);
  });

  it('does not keep the URLs of uploads in memory', async () => {
    const store = await PlayerStore.open(join(server.folder, 'others'));
    const settings = readSettings(join(server.folder, 'settings.json'));
    const game = new GameServer(settings, store, () => clock.now());
    const token = await logIn();
    const storages = [{ module: 'itemInfo', data: 'x'.repeat(20_000) }];
    const upload = async (i: number) => {
      const { ts, data, sign } = seal('storage/set', { storages }, { token, ts: clock.now() + i });
      const address = new URL(`http://game/?ts=${ts}&data=${data}&sign=${sign}`);
      return (await game.answer(Object.fromEntries(address.searchParams))).code;
    };
    expect(await upload(0)).toBe(0);
    const before = heapUsed();
    for (let i = 1; i <= 250; i++) await upload(i);
    // The URLs of these requests alone have 9 MB.
    expect(heapUsed() - before).toBeLessThan(3_000_000);
    await store.close();
  });

  it('forgets the oldest uploads that never complete, even if they are empty', () => {
    const saves = new UnfinishedSaves();
    const send = (id: string) => saves.add('anna', { id, size: 2, after: 0 }, [{ module: 'itemInfo', data: '' }]);
    send('first');
    for (let i = 0; i < 300_000; i++) send(`${i}`);
    expect([send('first'), send('299999')]).toEqual([undefined, expect.any(Array)]);
  });

  it('goes on forgetting the oldest uploads after some were completed, or all', () => {
    const saves = new UnfinishedSaves();
    // Four of them fit.
    const send = (id: string) => saves.add('anna', { id, size: 2, after: 0 }, [{ module: 'itemInfo', data: 'x'.repeat(12_000_000) }]);
    const waiting = (...ids: string[]) => ids.filter(send);
    for (const id of ['a', 'b', 'c', 'd', 'e']) send(id);
    expect(waiting('b', 'c')).toEqual(['b', 'c']);
    for (const id of ['f', 'g', 'h']) send(id);
    expect(waiting('e', 'f', 'g', 'h')).toEqual(['e', 'f', 'g', 'h']);
    for (const id of ['i', 'j', 'k', 'l', 'm']) send(id);
    expect(waiting('j', 'k', 'l', 'm', 'i')).toEqual(['j', 'k', 'l', 'm']);
  });

  it('keeps nothing of completed uploads in memory, even if others were waiting meanwhile', () => {
    const saves = new UnfinishedSaves();
    const send = (i: number) => saves.add('anna', { id: `${i}`, size: 2, after: 0 }, [{ module: 'itemInfo', data: Buffer.alloc(2000, i).toString('latin1') }]);
    const before = heapUsed();
    for (let i = 100_000; i < 110_000; i++) {
      send(i);
      if (i >= 100_010) send(i - 10);
    }
    expect(heapUsed() - before).toBeLessThan(3_000_000);
  });

  it('survives invalid requests and broken connections', async () => {
    const complaint = vi.spyOn(console, 'error');
    const { hostname, port } = new URL(server.settings.ServerUrl);
    const line = connect(Number(port), hostname);
    line.write('GET // HTTP/1.1\r\nHost: x\r\n\r\n');
    expect(String(await once(line, 'data'))).toContain('404');
    line.write('POST /quillmarsh4/game HTTP/1.1\r\nHost: x\r\nContent-Length: 100\r\n\r\n{"ts":');
    line.end();
    await once(line, 'close');
    await logIn();
    expect(complaint).not.toHaveBeenCalled();
  });

  it("has no second spelling of its paths, which a web server's limit wouldn't cover", async () => {
    const { hostname, port } = new URL(server.settings.ServerUrl);
    for (const [path, status] of [['/quillmarsh4/ping', '200'], ['/quillmarsh4\\ping', '404'], ['/x/../quillmarsh4/ping', '404']]) {
      const line = connect(Number(port), hostname);
      line.write(`GET ${path} HTTP/1.1\r\nHost: x\r\n\r\n`);
      expect(String(await once(line, 'data'))).toContain(`HTTP/1.1 ${status}`);
      line.destroy();
    }
  });

  it('answers requests with wrong types', async () => {
    const complaint = vi.spyOn(console, 'error');
    const token = await logIn();
    const { secretKey } = server.settings;
    const codes = new Set<unknown>();
    for (const odd of [undefined, null, 5, '', 'x', [], [null], {}, { toString: 1 }, '__proto__']) {
      const inner = { path: 'storage/set', query: JSON.stringify({ storages: [] }), headers: { 'vemb-game-user-token': token } };
      const queries = [odd, { storages: odd }, { storages: [odd] }, { storages: [{ module: odd, data: '{}' }] }, { modules: [odd] }, { username: odd }].map(query => JSON.stringify(query));
      const paths = ['auth/1001', 'storage/get', 'storage/set', 'vip/add_watch_count', 'badwords/filtration'];
      const inners = [odd, { ...inner, path: odd }, { ...inner, query: odd }, { ...inner, headers: odd }, { ...inner, headers: { 'vemb-game-user-token': odd } }, ...paths.flatMap(path => queries.map(query => ({ ...inner, path, query })))];
      const envelopes = inners.map((each, i) => {
        const [ts, data] = [clock.now() + i, encipher(each ?? null, secretKey)];
        return { ts, data, sign: signature(data, ts, secretKey) };
      });
      const whole = envelopes[0]!;
      for (const envelope of [...envelopes, { ...whole, ts: odd }, { ...whole, data: odd }, { ...whole, sign: odd }]) codes.add((await send(envelope)).code);
    }
    expect([...codes].toSorted()).toEqual([0, 100, 1000, 1001, 1002, 1003, 2003]);
    expect(complaint).not.toHaveBeenCalled();
  });

  it('compresses a file once for many simultaneous visitors', async () => {
    await writeFile(join(server.folder, 'big.json'), JSON.stringify(Array.from({ length: 50_000 }, (_, i) => i)));
    const address = `${server.settings.ServerUrl.replace('quillmarsh4/', '')}big.json`;
    packing.mockClear();
    const visits = await Promise.all(Array.from({ length: 50 }, async () => (await fetch(address, { headers: { 'Accept-Encoding': 'br' } })).headers.get('content-encoding')));
    expect([new Set(visits), packing.mock.calls.length]).toEqual([new Set(['br']), 1]);
  });

  it('accepts log-ins from devices with a wrong clock, and returns all requested modules', async () => {
    const reply = await send(seal('auth/1001', { username: 'abc', password: '' }, { ts: 12345 }));
    const { token } = payload<{ token: string }>(reply);
    const records = payload(await send(seal('storage/get', { modules: ['itemInfo', 'taskInfo'] }, { token })));
    expect(records).toEqual([{ module: 'itemInfo', updatetime: '', data: '' }, { module: 'taskInfo', updatetime: '', data: '' }]);
  });

  it("serves the operator's texts as they are now, the build's own copies by their names with a hash, and nothing else", async () => {
    const base = server.settings.ServerUrl.replace('quillmarsh4/', '');
    for (const folder of ['operator', 'texts']) await mkdir(join(server.folder, folder));
    for (const text of ['old', 'newer']) {
      const file = join(server.folder, 'operator/releaseNotes.txt');
      await writeFile(file, text);
      await utimes(file, 1, 1); // as if both were written at the same time
      expect(await (await fetch(`${base}texts/releaseNotes.txt`)).text()).toBe(text);
    }
    expect((await fetch(`${base}texts/..%2fsettings.json`)).status).toBe(404);
    await writeFile(join(server.folder, 'texts/releaseNotes-0a1b2c3d.txt'), 'as built');
    expect(await (await fetch(`${base}texts/releaseNotes-0a1b2c3d.txt`)).text()).toBe('as built');
  });

  it("returns the time and the switches without encryption, and serves no files outside the game's folder", async () => {
    const base = server.settings.ServerUrl.replace('quillmarsh4/', '');
    expect(await (await fetch(`${server.settings.ServerPingUrl}ping?ts=1`, { method: 'POST', body: '{}' })).json()).toEqual({ svrts: clock.now() });
    expect(await (await fetch(`${server.settings.Host}sdk/game/switch?appid=1`)).json()).toMatchObject({ success: true });
    await writeFile(join(server.folder, 'index.html'), 'game');
    expect(await (await fetch(base)).text()).toBe('game');
    expect((await fetch(`${base}..%2f..%2fetc%2fpasswd`)).status).toBe(404);
  });
});

describe('the settings', () => {
  const file = () => join(server.folder, 'other-settings.json');

  it('are created again if a full disk has left an empty file', async () => {
    await writeFile(file(), '');
    const { secretKey } = readSettings(file());
    expect([secretKey.length, readSettings(file()).secretKey]).toEqual([32, secretKey]);
  });

  it('are never replaced if the file has content that can not be read', async () => {
    await writeFile(file(), '{"secretKey":');
    expect(() => readSettings(file())).toThrow('other-settings.json');
    expect(await readFile(file(), 'utf8')).toBe('{"secretKey":');
  });
});
