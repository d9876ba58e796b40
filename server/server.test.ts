import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { freshEngine, START_NOW } from '../src/engine/testing.ts';
import { clock } from '../src/engine/time/clock.ts';
import { decipher, encipher, signature } from '../src/services/server/cipher.ts';
import { changePlatform } from '../src/shell/platform/platform.ts';
import { TestServer } from './testing.ts';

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
    const base = server.settings.ServerUrl.replace('quillmarsh4/', '');
    expect(await (await fetch(`${server.settings.ServerPingUrl}ping?ts=1`, { method: 'POST', body: '{}' })).json()).toEqual({ svrts: clock.now() });
    expect(await (await fetch(`${server.settings.Host}sdk/game/switch?appid=1`)).json()).toMatchObject({ success: true });
    await writeFile(join(server.folder, 'index.html'), 'game');
    expect(await (await fetch(base)).text()).toBe('game');
    expect((await fetch(`${base}..%2f..%2fetc%2fpasswd`)).status).toBe(404);
  });
});
