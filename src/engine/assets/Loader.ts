import { reportOnce } from '../core/report.ts';
import { fetchFile } from '../host/fetchFile.ts';
import { JoinedFiles, type FileSource } from './JoinedFiles.ts';
import { LoadQueue, type QueuedItem } from './LoadQueue.ts';

export type ResType = 'json' | 'text' | 'buffer' | 'image' | 'atlas' | 'sound' | 'prefab' | 'scene' | 'material';

export interface LoadItem extends QueuedItem {
  type?: ResType;
}

/** Something that can free its memory and load it again later. References to it stay valid. */
export interface Unloadable {
  readonly isUnloaded: boolean;
  unload(): void;
  reload(): Promise<void>;
}

/** Functions that free the memory of a resource while it isn't needed. */
interface Unloading {
  /** The parts that can free their memory while the resource itself stays loaded. */
  unloadables?: (resource: unknown, url: string) => Iterable<Unloadable>;
  /** Whether the resource isn't used by anything, so that it can be removed completely. */
  isIdle?: (resource: unknown, url: string) => boolean;
}

/** How one type of resource is loaded and released. */
interface Kind extends Unloading {
  load: (url: string) => Promise<unknown>;
  release?: (resource: unknown) => void;
}

const FIRST_RETRY_MS = 100;
const LONGEST_RETRY_MS = 2000;
/** A connection problem is reported after this many failed attempts. */
const TRIES_BEFORE_REPORT = 3;

/** The server couldn't be reached or gave an unexpected answer, so a retry may help. */
class ConnectionError extends Error {}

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
  onConnectionTrouble: (isStuck: boolean) => void = () => {};
  /** Called when a file of this build no longer exists. A new version may have been published. */
  onFileGone: () => void = () => {};

  private readonly kinds = new Map<ResType, Kind>();
  private readonly byExtension = new Map<string, ResType>();
  private readonly resources = new Map<string, unknown>();
  private readonly queue = new LoadQueue<LoadItem>(
    () => this.maxLoader,
    item => this.make(item),
    () => this.reportRecovery(),
  );
  /** URLs whose download failed although the file may exist. */
  private readonly unreached = new Set<string>();
  private waitingForEssential = 0;
  private isStuck = false;
  /**
   * Whether a download was given up and none has succeeded since. Further ones are then tried only once, so that the
   * player doesn't wait for each of them.
   */
  private isConnectionLost = false;
  private versions: Record<string, string> = {};

  constructor() {
    this.addType('json', url => this.fetchJson(url), ['json']);
    this.addType('text', url => this.fetchText(url), ['txt']);
    this.addType('buffer', url => this.fetchBytes(url), ['bin']);
  }

  addType(type: ResType, load: Kind['load'], extensions: readonly string[], release?: Kind['release'], unloading: Unloading = {}): void {
    this.kinds.set(type, { load, release, ...unloading });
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
  async loadEssential(urls: readonly string[], isWanted: () => boolean = () => true): Promise<boolean> {
    this.waitingForEssential++;
    try {
      for (let tries = 1; !(await this.load(urls)); tries++) {
        if (!urls.some(url => this.unreached.has(url))) return false;
        await pause(retryMs(tries));
        if (!isWanted()) return false;
      }
      return true;
    } finally {
      this.waitingForEssential--;
      this.reportRecovery();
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
  unloadAllBut(items: readonly (string | LoadItem)[]): void {
    const needed = new Set(items.map(each => (typeof each === 'string' ? each : each.url)));
    const kept = new Set([...needed].flatMap(url => this.unloadablesOf(url)));
    for (const [url, resource] of [...this.resources]) {
      if (needed.has(url)) continue;
      for (const part of this.unloadablesOf(url)) if (!kept.has(part)) part.unload();
      if (this.kinds.get(this.typeOf({ url }))?.isIdle?.(resource, url)) this.clearRes(url);
    }
  }

  /** Whether a resource is loaded with all its parts in memory. */
  isCompletelyLoaded(url: string): boolean {
    return this.resources.has(url) && !this.unloadablesOf(url).some(({ isUnloaded }) => isUnloaded);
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
      await this.loadEssential([manifestUrl]);
      const names = this.getRes<Record<string, string> | null>(manifestUrl);
      if (typeof names === 'object' && names) {
        this.versions = names;
        this.reportTrouble(false);
        return;
      }
      this.clearRes(manifestUrl);
      this.reportTrouble(true);
      await pause(retryMs(tries));
    }
  }

  /** Whether a new build with other file names has been published. */
  async hasNewVersion(manifestUrl: string): Promise<boolean> {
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
        this.isConnectionLost = false;
        this.reportTrouble(false);
        if (bytes !== 'missing') return bytes;
        if (Object.hasOwn(this.versions, url)) this.onFileGone();
      } catch (error) {
        if (tries >= TRIES_BEFORE_REPORT || this.isConnectionLost) this.reportTrouble(true);
        this.isConnectionLost ||= tries > this.retryNum;
        if (tries > retries || this.isConnectionLost) throw new ConnectionError(error instanceof Error ? error.message : String(error));
        await pause(retryMs(tries));
        continue;
      }
      throw new Error(`${url} is missing`);
    }
  }

  private reportTrouble(isStuck: boolean): void {
    if (isStuck === this.isStuck) return;
    this.isStuck = isStuck;
    this.onConnectionTrouble(isStuck);
  }

  private loadOne(item: LoadItem): Promise<boolean> {
    const { url } = item;
    // Empty URLs come from tables. A request for one would return the page itself.
    if (!url) return Promise.resolve(false);
    return this.resources.has(url) ? this.reloadParts(url) : this.queue.join(item);
  }

  /** Reports the end of a connection problem if nothing is waiting any more. */
  private reportRecovery(): void {
    if (this.queue.isIdle && this.waitingForEssential === 0) this.reportTrouble(false);
  }

  private async make(item: LoadItem): Promise<boolean> {
    const { url } = item;
    // It may have been loaded meanwhile, for example as part of an atlas.
    if (this.resources.has(url)) return this.reloadParts(url);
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
    return this.reloadParts(url);
  }

  private async reloadParts(url: string): Promise<boolean> {
    const unloaded = this.unloadablesOf(url).filter(({ isUnloaded }) => isUnloaded);
    if (unloaded.length === 0) return true;
    this.unreached.delete(url);
    try {
      await Promise.all(unloaded.map(each => each.reload()));
      return true;
    } catch (error) {
      return this.fail(url, error);
    }
  }

  private fail(url: string, error: unknown): false {
    if (error instanceof ConnectionError) this.unreached.add(url);
    reportOnce(`load ${url}`, `${url} didn't load.`, error instanceof Error ? error.message : error);
    return false;
  }

  private unloadablesOf(url: string): Unloadable[] {
    const resource = this.resources.get(url);
    return resource === undefined ? [] : [...(this.kinds.get(this.typeOf({ url }))?.unloadables?.(resource, url) ?? [])];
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
