import { decipher, encipher, signature } from './cipher.ts';
import type { StoredModule } from './Player.ts';
import { exchangeCode } from './hostLogins.ts';
import { PlayerStore } from './PlayerStore.ts';
import type { ServerSettings } from './settings.ts';
import { makeToken, playerOf } from './tokens.ts';
import { badWords } from './words.ts';

interface Envelope {
  ts: number | string;
  data: string;
  sign: string;
}

interface InnerRequest {
  query: string;
  path: string;
  headers?: { 'vemb-game-user-token'?: string };
}

export interface Reply {
  code: number;
  data?: string;
  svrts: number;
}

/** Codes that the game knows. */
const Code = { success: 0, notLoggedIn: 100, illegal: 1000, undecodable: 1001, unknownPath: 1002, repeated: 1003, wrongParameters: 2003, wrongPassword: 2004 } as const;

class Refusal extends Error {
  constructor(readonly code: number) {
    super(`refused: ${code}`);
  }
}

const WINDOW_MS = 5 * 60_000;
const MOST_MODULES = 20;
const LONGEST_DATA = 200_000;
const MODULE_NAME = /^\w{1,40}$/;

/** Log-ins by which the player names himself. */
const named = ['auth/1001', 'auth/11001'];
/** Log-ins by which a host vouches for its player, with a code that holds once. */
const vouched: Record<string, string> = { 'auth/2001': 'wechat', 'auth/4001': 'oppo', 'auth/5001': 'vivo', 'auth/6001': 'bytedance' };
const ANDROID = 'auth/11001';

/** Answers what the game sends in its envelope. */
export class GameServer {
  /** Signatures of the last minutes with their time stamps: whoever sends one again repeats somebody's request. */
  private readonly seen = new Map<string, number>();
  private sweptAt = 0;
  /** Since when signatures are remembered. */
  private startedAt: number;

  constructor(
    private readonly settings: ServerSettings,
    private readonly store: PlayerStore,
    private readonly now: () => number = Date.now,
  ) {
    this.startedAt = now();
  }

  ping(): { svrts: number } {
    return { svrts: this.now() };
  }

  switches(): { success: true; biz: { switchCode: string; switchStatus: boolean }[] } {
    return { success: true, biz: Object.entries(this.settings.switches).map(([switchCode, switchStatus]) => ({ switchCode, switchStatus })) };
  }

  async answer(envelope: Partial<Envelope>): Promise<Reply> {
    try {
      const payload = await this.handle(this.open(envelope), Number(envelope.ts), copyOf(envelope.sign!));
      return { code: Code.success, data: encipher({ data: payload }, this.settings.secretKey), svrts: this.now() };
    } catch (error) {
      if (error instanceof Refusal) return { code: error.code, svrts: this.now() };
      throw error;
    }
  }

  private open({ ts, data, sign }: Partial<Envelope>): InnerRequest {
    if (typeof data !== 'string' || !isNumeric(ts) || sign !== signature(data, ts, this.settings.secretKey)) throw new Refusal(Code.illegal);
    try {
      const request = decipher(data, this.settings.secretKey) as InnerRequest | null;
      if (request) return request;
    } catch {
      // Refused below, like one that says nothing.
    }
    throw new Refusal(Code.undecodable);
  }

  private handle(request: InnerRequest, ts: number, sign: string): unknown {
    if (typeof request.path !== 'string') throw new Refusal(Code.unknownPath);
    const query = parse(request.query);
    // A player whose clock is wrong learns the right time by logging in.
    const fields = (typeof query === 'object' && query !== null ? query : {}) as Record<string, unknown>;
    if (named.includes(request.path) || Object.hasOwn(vouched, request.path)) return this.logIn(request.path, fields);
    this.refuseOldOrRepeated(ts, sign);
    if (request.path === 'badwords/filtration') return { bads: badWords(typeof query === 'string' ? query : '') };
    const player = playerOf(request.headers?.['vemb-game-user-token'], this.settings.tokenKey);
    if (!player) throw new Refusal(Code.notLoggedIn);
    switch (request.path) {
      case 'storage/get':
        return this.read(player, fields['modules']);
      case 'storage/set':
        return this.write(player, fields['storages']);
      case 'vip/add_watch_count':
        return this.countFilm(player);
      default:
        throw new Refusal(Code.unknownPath);
    }
  }

  private async logIn(path: string, query: Record<string, unknown>): Promise<unknown> {
    const host = vouched[path];
    const name = host ? await exchangeCode(host, query, this.settings.hostLogins[host]) : query['username'];
    if (typeof name !== 'string' || name === '') throw new Refusal(Code.wrongParameters);
    if (path === ANDROID && query['password'] !== this.settings.androidPassword) throw new Refusal(Code.wrongPassword);
    const key = PlayerStore.keyOf(`${path}:${name}`);
    return { token: makeToken(key, this.settings.tokenKey), userid: this.store.get(key).userid };
  }

  private refuseOldOrRepeated(ts: number, sign: string): void {
    const now = this.now();
    // A clock that was set back would otherwise refuse everybody until it has caught up.
    this.startedAt = Math.min(this.startedAt, now);
    // What was sent before this start could be a repetition: nobody remembers those signatures.
    if (!(Math.abs(now - ts) <= WINDOW_MS) || ts < this.startedAt - 1000) throw new Refusal(Code.illegal);
    if (this.seen.has(sign)) throw new Refusal(Code.repeated);
    this.seen.set(sign, ts);
    if (Math.abs(now - this.sweptAt) > WINDOW_MS) this.sweep(now);
  }

  private sweep(now: number): void {
    this.sweptAt = now;
    for (const [sign, ts] of this.seen) if (now - ts > WINDOW_MS) this.seen.delete(sign);
  }

  private read(player: string, modules: unknown): unknown {
    // Nobody needs a module twice; a small request would bring a huge answer.
    if (!isList(modules) || !modules.every(name => typeof name === 'string') || new Set(modules).size < modules.length) throw new Refusal(Code.wrongParameters);
    const stored = this.store.get(player).modules;
    return modules.map(module => {
      const found = Object.hasOwn(stored, module) ? stored[module] : undefined;
      return { module, updatetime: found?.updatetime ?? '', data: found?.data ?? '' };
    });
  }

  private async countFilm(player: string): Promise<unknown> {
    const { watchCount } = await this.store.change(player, each => each.watchCount++);
    return { current_watch_count: watchCount };
  }

  private async write(player: string, storages: unknown): Promise<unknown> {
    if (!isList(storages) || !storages.every(isModule)) throw new Refusal(Code.wrongParameters);
    const taken: Record<string, StoredModule> = {};
    await this.store.change(player, ({ modules }) => {
      for (const { module, data } of storages) {
        // Versions only rise, even when the clock was set back.
        const updatetime = Math.max(this.now(), (modules[module]?.updatetime ?? 0) + 1);
        taken[module] = modules[module] = { updatetime, data };
      }
      // Each upload writes all that a player has.
      if (Object.keys(modules).length > MOST_MODULES) throw new Refusal(Code.wrongParameters);
    });
    return Object.entries(taken).map(([module, { updatetime }]) => ({ module, updatetime }));
  }
}

/** A part of an address holds the whole address in memory; a copy doesn't. */
const copyOf = (text: string): string => Buffer.from(text).toString();

const isNumeric = (value: unknown): value is number | string => (typeof value === 'number' || typeof value === 'string') && Number(value) > 0;

const isList = (value: unknown): value is unknown[] => Array.isArray(value) && value.length <= MOST_MODULES;

function isModule(value: unknown): value is { module: string; data: string } {
  const { module, data } = (value ?? {}) as Record<string, unknown>;
  return typeof module === 'string' && MODULE_NAME.test(module) && module !== '__proto__' && typeof data === 'string' && data.length <= LONGEST_DATA;
}

function parse(text: unknown): unknown {
  try {
    return JSON.parse(text as string);
  } catch {
    throw new Refusal(Code.wrongParameters);
  }
}
