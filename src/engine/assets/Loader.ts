import { reportOnce } from '../core/report.ts';
import { fetchFile } from '../host/fetchFile.ts';
import { JoinedFiles, type FileSource } from './JoinedFiles.ts';
import { LoadLine, type Awaited } from './LoadLine.ts';

export type ResType = 'json' | 'text' | 'buffer' | 'image' | 'atlas' | 'sound' | 'prefab' | 'scene' | 'material';

export interface LoadItem extends Awaited {
  type?: ResType;
}

/** Something that can free its memory and load it again later. References to it stay valid. */
export interface Sleeper {
  readonly isResting: boolean;
  rest(): void;
  wake(): Promise<void>;
}

/** Functions that free the memory of a resource while it isn't needed. */
interface Rest {
  /** The parts that can free their memory while the resource itself stays loaded. */
  sleepers?: (resource: unknown, url: string) => Iterable<Sleeper>;
  /** Whether the resource isn't used by anything, so that it can be removed completely. */
  isIdle?: (resource: unknown, url: string) => boolean;
}

/** How one type of resource is loaded and released. */
interface Kind extends Rest {
  load: (url: string) => Promise<unknown>;
  release?: (resource: unknown) => void;
}

const FIRST_RETRY_MS = 100;
const LONGEST_RETRY_MS = 2000;
/** A connection problem is reported after this many failed attempts. */
const TRIES_IN_SILENCE = 3;

/** The server couldn't be reached or gave an unexpected answer, so a retry may help. */
class BrokenLine extends Error {}

/** Loads resources and keeps them by URL. A resource that couldn't be loaded is undefined. */
class Loader {
  /** The number of resources that are loaded at the same time. */
  maxLoader = 10;
  /** How often a failed download is repeated. */
  retryNum = 10;
  /** Converts the URL of each request. To load some folders from elsewhere, wrap this function. */
  formatUrl: (url: string) => string = url => this.versioned(url);
  source: FileSource = new JoinedFiles(fetchFile).read;
  /** Called with true when downloads keep failing, and with false when one succeeds again or nothing is waiting any more. */
  onTrouble: (isStuck: boolean) => void = () => {};
  /** Called when a file of this build no longer exists. A new version may have been published. */
  onGone: () => void = () => {};

  private readonly kinds = new Map<ResType, Kind>();
  private readonly byExtension = new Map<string, ResType>();
  private readonly resources = new Map<string, unknown>();
  private readonly line = new LoadLine<LoadItem>(
    () => this.maxLoader,
    item => this.make(item),
    () => this.tellCalm(),
  );
  /** URLs whose download failed although the file may exist. */
  private readonly unreached = new Set<string>();
  private insisting = 0;
  private isStuck = false;
  /**
   * A download was given up and none has succeeded since. Until then further ones are tried only once, so that the player
   * doesn't wait for each of them.
   */
  private isLineLost = false;
  private versions: Record<string, string> = {};

  constructor() {
    this.addType('json', url => this.fetchJson(url), ['json']);
    this.addType('text', url => this.fetchText(url), ['txt']);
    this.addType('buffer', url => this.fetchBytes(url), ['bin']);
  }

  addType(type: ResType, load: Kind['load'], extensions: readonly string[], release?: Kind['release'], rest: Rest = {}): void {
    this.kinds.set(type, { load, release, ...rest });
    for (const extension of extensions) this.byExtension.set(extension, type);
  }

  /** Resolves with true if all items were loaded. Never rejects. */
  async load(items: string | LoadItem | readonly (string | LoadItem)[], onProgress?: (share: number) => void): Promise<boolean> {
    const list = (Array.isArray(items) ? items : [items]) as (string | LoadItem)[];
    let done = 0;
    const results = await Promise.all(
      list.map(async each => {
        const isThere = await this.loadOne(typeof each === 'string' ? { url: each } : each);
        onProgress?.(++done / list.length);
        return isThere;
      }),
    );
    return results.every(Boolean);
  }

  /** Like `load`, but for essential files: after connection problems it tries again, as long as `isWanted` returns true. */
  async insist(urls: readonly string[], isWanted: () => boolean = () => true): Promise<boolean> {
    this.insisting++;
    try {
      for (let tries = 1; !(await this.load(urls)); tries++) {
        if (!urls.some(url => this.unreached.has(url))) return false;
        await pause(retryMs(tries));
        if (!isWanted()) return false;
      }
      return true;
    } finally {
      this.insisting--;
      this.tellCalm();
    }
  }

  getRes<T = unknown>(url: string): T | undefined {
    return this.resources.get(url) as T | undefined;
  }

  /** Stores a resource that wasn't loaded from this URL itself, such as a picture from an atlas. */
  cacheRes(url: string, resource: unknown): void {
    this.resources.set(url, resource);
  }

  /** Removes a resource and frees its memory. The next `load` loads it again. */
  clearRes(url: string): void {
    const resource = this.resources.get(url);
    if (resource === undefined) return;
    this.resources.delete(url);
    this.kinds.get(this.typeOf({ url }))?.release?.(resource);
  }

  /** Frees the memory of all other resources. It's filled again when they're loaded the next time. */
  restAllBut(items: readonly (string | LoadItem)[]): void {
    const needed = new Set(items.map(each => (typeof each === 'string' ? each : each.url)));
    const kept = new Set([...needed].flatMap(url => this.sleepersOf(url)));
    for (const [url, resource] of [...this.resources]) {
      if (needed.has(url)) continue;
      for (const sleeper of this.sleepersOf(url)) if (!kept.has(sleeper)) sleeper.rest();
      if (this.kinds.get(this.typeOf({ url }))?.isIdle?.(resource, url)) this.clearRes(url);
    }
  }

  /** Whether a resource is loaded with all its parts in memory. */
  isAwake(url: string): boolean {
    return this.resources.has(url) && !this.sleepersOf(url).some(({ isResting }) => isResting);
  }

  get count(): number {
    return this.resources.size;
  }

  /**
   * Loads the list with the real file name of each resource in this build. No other file can be found without it, so this
   * repeats until it succeeds.
   */
  async enableVersion(manifestUrl: string): Promise<void> {
    for (let tries = 1; ; tries++) {
      await this.insist([manifestUrl]);
      const names = this.getRes<Record<string, string> | null>(manifestUrl);
      if (typeof names === 'object' && names) {
        this.versions = names;
        this.tellTrouble(false);
        return;
      }
      this.clearRes(manifestUrl);
      this.tellTrouble(true);
      await pause(retryMs(tries));
    }
  }

  /** Whether a new build with other file names has been published. */
  async isRenewed(manifestUrl: string): Promise<boolean> {
    const names = await this.fetchText(manifestUrl).catch(() => undefined);
    return names !== undefined && names !== JSON.stringify(this.versions);
  }

  versioned(url: string): string {
    return this.versions[url] ?? url;
  }

  async fetchJson<T = unknown>(url: string): Promise<T> {
    return JSON.parse(await this.fetchText(url)) as T;
  }

  async fetchText(url: string): Promise<string> {
    return new TextDecoder().decode(await this.fetchBytes(url));
  }

  /** Downloads a file, with retries. Rejects if that fails. */
  async fetchBytes(url: string, retries = this.retryNum): Promise<ArrayBuffer> {
    for (let tries = 1; ; tries++) {
      try {
        const bytes = await this.source(this.formatUrl(url));
        this.isLineLost = false;
        this.tellTrouble(false);
        if (bytes !== 'missing') return bytes;
        if (Object.hasOwn(this.versions, url)) this.onGone();
      } catch (error) {
        if (tries >= TRIES_IN_SILENCE || this.isLineLost) this.tellTrouble(true);
        this.isLineLost ||= tries > this.retryNum;
        if (tries > retries || this.isLineLost) throw new BrokenLine(error instanceof Error ? error.message : String(error));
        await pause(retryMs(tries));
        continue;
      }
      throw new Error(`${url} is missing`);
    }
  }

  private tellTrouble(isStuck: boolean): void {
    if (isStuck === this.isStuck) return;
    this.isStuck = isStuck;
    this.onTrouble(isStuck);
  }

  private loadOne(item: LoadItem): Promise<boolean> {
    const { url } = item;
    // Empty URLs come from tables. A request for one would return the page itself.
    if (!url) return Promise.resolve(false);
    return this.resources.has(url) ? this.wake(url) : this.line.join(item);
  }

  /** Reports the end of a connection problem if nothing is waiting any more. */
  private tellCalm(): void {
    if (this.line.isIdle && this.insisting === 0) this.tellTrouble(false);
  }

  private async make(item: LoadItem): Promise<boolean> {
    const { url } = item;
    // It may have been loaded meanwhile, for example as part of an atlas.
    if (this.resources.has(url)) return this.wake(url);
    const type = this.typeOf(item);
    const kind = this.kinds.get(type);
    if (!kind) {
      reportOnce(`kind ${type}`, `There's no loader for the type "${type}" (${url}).`);
      return false;
    }
    this.unreached.delete(url);
    try {
      const resource = await kind.load(url);
      if (resource === undefined) return false;
      this.resources.set(url, resource);
    } catch (error) {
      return this.fail(url, error);
    }
    // It may share parts with other resources whose memory was freed.
    return this.wake(url);
  }

  private async wake(url: string): Promise<boolean> {
    const resting = this.sleepersOf(url).filter(({ isResting }) => isResting);
    if (resting.length === 0) return true;
    this.unreached.delete(url);
    try {
      await Promise.all(resting.map(each => each.wake()));
      return true;
    } catch (error) {
      return this.fail(url, error);
    }
  }

  private fail(url: string, error: unknown): false {
    if (error instanceof BrokenLine) this.unreached.add(url);
    reportOnce(`load ${url}`, `${url} didn't load.`, error instanceof Error ? error.message : error);
    return false;
  }

  private sleepersOf(url: string): Sleeper[] {
    const resource = this.resources.get(url);
    return resource === undefined ? [] : [...(this.kinds.get(this.typeOf({ url }))?.sleepers?.(resource, url) ?? [])];
  }

  private typeOf({ url, type }: LoadItem): ResType {
    if (type) return type;
    const extension = url.slice(url.lastIndexOf('.') + 1).toLowerCase();
    return this.byExtension.get(extension) ?? 'buffer';
  }
}

// Uses real time, because downloads continue while the game is paused or hasn't started.
const retryMs = (tries: number): number => Math.min(LONGEST_RETRY_MS, FIRST_RETRY_MS * 2 ** (tries - 1));
const pause = (ms: number) => new Promise<void>(done => setTimeout(done, ms));

export const loader = new Loader();
