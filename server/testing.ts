import { mkdtemp, rm } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect } from 'vitest';
import { storage } from '../src/engine/host/storage.ts';
import type { TextStore } from '../src/engine/host/textStore.ts';
import { pass } from '../src/engine/testing.ts';
import { breathe } from '../src/engine/time/breathe.ts';
import { clock } from '../src/engine/time/clock.ts';
import { wallTimer } from '../src/engine/time/timer.ts';
import { CacheMgr } from '../src/services/server/CacheMgr.ts';
import { ServerApi } from '../src/services/server/ServerApi.ts';
import { ServerData } from '../src/services/server/ServerData.ts';
import { useSettings, type Settings } from '../src/services/server/settings.ts';
import { UserData } from '../src/services/UserData.ts';
import { EventMgr } from '../src/shell/events/EventMgr.ts';
import { listen, type Listening } from './listen.ts';
import { Pages } from './Pages.ts';
import { pageSettings } from './settings.ts';

/** A server for tests, which can be stopped, restarted and replaced by a broken one. */
export class TestServer {
  /** How far its clock is ahead of the game's. */
  ahead = 0;
  settings!: Settings;
  private running!: Pick<Listening, 'close'>;

  private constructor(readonly folder: string) {}

  static async open(): Promise<TestServer> {
    const server = new TestServer(await mkdtemp(join(tmpdir(), 'quillmarsh-')));
    await server.start();
    return server;
  }

  get players(): string {
    return join(this.folder, 'players');
  }

  async start(): Promise<void> {
    const listening = await listen({
      pages: new Pages(this.folder),
      data: this.players,
      settingsFile: join(this.folder, 'settings.json'),
      texts: join(this.folder, 'operator'),
      port: 0,
      now: () => clock.now() + this.ahead,
    });
    this.running = listening;
    this.use(pageSettings(listening.settings), listening.address);
  }

  /** Starts a server that always gives the same wrong answer. */
  async startNonsense(answer: string): Promise<void> {
    const server = createServer((_request, response) => response.end(answer));
    await new Promise<void>(done => server.listen(0, done));
    const close = async (): Promise<void> => {
      server.closeAllConnections();
      await new Promise(done => server.close(done));
    };
    this.running = { close };
    this.use(this.settings, `http://localhost:${(server.address() as AddressInfo).port}/`);
  }

  stop(): Promise<void> {
    return this.running.close();
  }

  async close(): Promise<void> {
    await this.stop();
    await rm(this.folder, { recursive: true });
    useSettings(undefined);
  }

  private use(settings: Settings, address: string): void {
    this.settings = { ...settings, ServerUrl: `${address}quillmarsh4/`, ServerPingUrl: `${address}quillmarsh4/`, Host: `${address}backstage/` };
    useSettings(this.settings);
  }
}

/** A replacement for the browser's storage that survives a new page. When it's full, it rejects values that are longer than before. */
export class MemoryStore implements TextStore {
  isFull = false;
  private readonly items = new Map<string, string>();

  get length(): number {
    return this.items.size;
  }

  key(index: number): string | null {
    return [...this.items.keys()][index] ?? null;
  }

  getItem(key: string): string | null {
    return this.items.get(key) ?? null;
  }

  setItem(key: string, value: string): void {
    if (this.isFull && value.length > (this.items.get(key)?.length ?? -1)) throw new Error('QuotaExceededError');
    this.items.set(key, value);
  }

  removeItem(key: string): void {
    this.items.delete(key);
  }
}

/** Lets game time pass while requests are being answered. */
export async function settle(until: () => unknown, ms = 200): Promise<void> {
  for (let i = 0; i < 300 && !until(); i++) {
    await pass(ms / 10);
    // Most answers come at once, but a busy machine needs more time.
    await new Promise(done => setTimeout(done, i < 100 ? 2 : 20));
  }
  expect(until()).toBeTruthy();
}

const { fetch } = globalThis;
let unanswered = 0;
globalThis.fetch = async (...request) => {
  unanswered++;
  try {
    return await fetch(...request);
  } finally {
    unanswered--;
  }
};

/** Waits until the latest changes were exchanged with the server. */
export async function exchanged(): Promise<void> {
  await pass(1100); // changes are collected for this long
  for (let quiet = 0; quiet < 5; quiet = unanswered > 0 ? 0 : quiet + 1) await settle(() => unanswered === 0, 50);
}

/** Simulates a new page: forgets everything except the device's storage. */
export function newPage(): UserData {
  EventMgr.instance.offAllCaller(CacheMgr.instance);
  wallTimer.clearAll(CacheMgr.instance);
  Object.assign(ServerData.instance, { token: '', serverStorgeData: null, serverCacheVersion: {}, serveTimestamp: 0, timeDifferenceValue: 0 });
  Object.assign(UserData.instance, new UserData());
  Object.assign(CacheMgr.instance, new CacheMgr());
  CacheMgr.instance.init();
  return UserData.instance;
}

/** Opens a new page, after the old one has finished what it was doing, and waits until the player is logged in. */
export async function openPage(): Promise<UserData> {
  await breathe();
  const user = newPage();
  ServerApi.loginExecution();
  await settle(() => ServerData.instance.serverStorgeData !== null);
  user.init();
  return user;
}

/** Clears the storage, except the player's account. */
export function forgetAllButAccount(): void {
  const account = storage.get('_serveAccountId')!;
  storage.attach(new MemoryStore());
  storage.set('_serveAccountId', account);
}

/** Waits until the server has a newer version of all modules. */
export async function uploaded(ms?: number): Promise<void> {
  const before = { ...ServerData.instance.serverCacheVersion };
  await settle(() => Object.entries(ServerData.instance.serverCacheVersion).every(([module, version]) => version > before[module]!), ms);
}
