import { decipher, encipher, signature } from './cipher.ts';
import type { Player, StoredModule } from './Player.ts';
import { exchangeCode } from './hostLogins.ts';
import { PlayerStore } from './PlayerStore.ts';
import type { ServerSettings } from './settings.ts';
import { makeToken, numberOf, playerOf } from './tokens.ts';
import { isSave, UnfinishedSaves, type SentModule } from './UnfinishedSaves.ts';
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

/** The result codes of replies. The game uses the same ones. */
const Code = { success: 0, notLoggedIn: 100, illegal: 1000, undecodable: 1001, unknownPath: 1002, repeated: 1003, outdated: 1004, wrongParameters: 2003, wrongPassword: 2004, underMaintenance: 3003 } as const;

class Refusal extends Error {
  constructor(readonly code: number) {
    super(`refused: ${code}`);
  }
}

const WINDOW_MS = 5 * 60_000;
const MOST_MODULES = 20;
/** The most bytes of a player's modules together. A player who owns everything has about 6,000. */
const LARGEST_PROFILE = 30_000;
const MODULE_NAME = /^\w{1,40}$/;

/** Endpoints for log-ins with a name that the player's device chooses. */
const named = ['auth/1001', 'auth/11001'];
/** Endpoints for log-ins with a one-time code from a host, which the server checks with that host. */
const vouched: Record<string, string> = { 'auth/2001': 'wechat', 'auth/4001': 'oppo', 'auth/5001': 'vivo', 'auth/6001': 'bytedance' };
const ANDROID = 'auth/11001';

/** Answers the game's encrypted requests. */
export class GameServer {
  /** The signatures of recent requests, with their timestamps, to detect repeated ones. */
  private readonly seen = new Map<string, number>();
  private sweptAt = 0;
  /** Signatures of requests from before this time aren't known. */
  private startedAt: number;
  /** Whether the log already tells that the disk is almost full. */
  private isFull = false;
  private readonly unfinished = new UnfinishedSaves();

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
      // An invalid request is treated like an empty one, and refused below.
    }
    throw new Refusal(Code.undecodable);
  }

  private handle(request: InnerRequest, ts: number, sign: string): unknown {
    if (typeof request.path !== 'string') throw new Refusal(Code.unknownPath);
    const query = parse(request.query);
    // Log-ins are accepted with any timestamp: their reply corrects a wrong clock on the device.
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
        return this.write(player, fields['storages'], fields['save']);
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
    const { tokenKey } = this.settings;
    return { token: makeToken(key, tokenKey), userid: this.store.get(key).userid ?? numberOf(key, tokenKey) };
  }

  private refuseOldOrRepeated(ts: number, sign: string): void {
    const now = this.now();
    // If the server's clock was set back, all requests would otherwise be refused until it has caught up.
    this.startedAt = Math.min(this.startedAt, now);
    // Requests from before the server's start could be repetitions, because their signatures aren't known.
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
    // Repeated names would turn a small request into a huge reply.
    if (!isList(modules) || !modules.every(name => typeof name === 'string') || new Set(modules).size < modules.length) throw new Refusal(Code.wrongParameters);
    const stored = this.store.get(player).modules;
    return modules.map(module => {
      const found = Object.hasOwn(stored, module) ? stored[module] : undefined;
      return { module, updatetime: found?.updatetime ?? '', data: found?.data ?? '' };
    });
  }

  /** Changes a player's record. Refuses new players while the disk is almost full, because anybody can create them. */
  private change(player: string, change: (player: Player) => void): Promise<Player> {
    if (!this.store.canStore(player)) {
      if (!this.isFull) console.error('The disk is almost full. New players are only stored when it has more free space.');
      this.isFull = true;
      throw new Refusal(Code.underMaintenance);
    }
    return this.store.change(player, each => {
      each.userid ??= numberOf(player, this.settings.tokenKey);
      change(each);
    });
  }

  private async countFilm(player: string): Promise<unknown> {
    const { watchCount } = await this.change(player, each => each.watchCount++);
    return { current_watch_count: watchCount };
  }

  /** Stores modules. With `save`, it waits until all of them have arrived, and refuses them if another device was faster. */
  private async write(player: string, storages: unknown, save: unknown): Promise<unknown> {
    if (!isList(storages) || !storages.every(isModule)) throw new Refusal(Code.wrongParameters);
    const whole = isSave(save) ? this.unfinished.add(player, save, storages) : storages;
    if (!whole) return [];
    const taken: Record<string, StoredModule> = {};
    await this.change(player, ({ modules }) => {
      if (isSave(save) && Object.values(modules).some(({ updatetime }) => updatetime > save.after)) throw new Refusal(Code.outdated);
      for (const { module, data } of whole) {
        // Versions only rise, even when the clock was set back.
        const updatetime = Math.max(this.now(), (modules[module]?.updatetime ?? 0) + 1);
        taken[module] = modules[module] = { updatetime, data };
      }
      // Every upload writes the player's whole record, so its size must be limited.
      const size = Object.values(modules).reduce((sum, { data }) => sum + Buffer.byteLength(data), 0);
      if (Object.keys(modules).length > MOST_MODULES || size > LARGEST_PROFILE) throw new Refusal(Code.wrongParameters);
    });
    return Object.entries(taken).map(([module, { updatetime }]) => ({ module, updatetime }));
  }
}

/** A real copy. A part of a string keeps the whole original in memory. */
const copyOf = (text: string): string => Buffer.from(text).toString();

const isNumeric = (value: unknown): value is number | string => (typeof value === 'number' || typeof value === 'string') && Number(value) > 0;

const isList = (value: unknown): value is unknown[] => Array.isArray(value) && value.length <= MOST_MODULES;

function isModule(value: unknown): value is SentModule {
  const { module, data } = (value ?? {}) as Record<string, unknown>;
  return typeof module === 'string' && MODULE_NAME.test(module) && module !== '__proto__' && typeof data === 'string';
}

function parse(text: unknown): unknown {
  try {
    return JSON.parse(text as string);
  } catch {
    throw new Refusal(Code.wrongParameters);
  }
}
