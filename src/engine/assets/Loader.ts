import { reportOnce } from '../core/report.ts';
import { fetchFile } from '../host/fetchFile.ts';
import { JoinedFiles, type FileSource } from './JoinedFiles.ts';
import { LoadLine, type Awaited } from './LoadLine.ts';

export type ResType = 'json' | 'text' | 'buffer' | 'image' | 'atlas' | 'sound' | 'prefab' | 'scene' | 'material';

export interface LoadItem extends Awaited {
  type?: ResType;
}

/** Leaves the memory while nobody needs it. Whoever holds it may keep it, and has it again once it's awake. */
export interface Sleeper {
  readonly isResting: boolean;
  rest(): void;
  wake(): Promise<void>;
}

/** How a resource makes room while it isn't needed. */
interface Rest {
  /** What of it can rest while the resource itself stays. */
  sleepers?: (resource: unknown, url: string) => Iterable<Sleeper>;
  /** Nobody would miss it: it may go altogether. */
  isIdle?: (resource: unknown, url: string) => boolean;
}

/** How one kind of resource is made, and how its memory is given back. */
interface Kind extends Rest {
  load: (url: string) => Promise<unknown>;
  release?: (resource: unknown) => void;
}

const FIRST_RETRY_MS = 100;
const LONGEST_RETRY_MS = 2000;
/** A transfer that has failed so often in a row is worth a message. */
const TRIES_IN_SILENCE = 3;

/** The server couldn't be reached, or didn't know what to answer: another time it may. */
class BrokenLine extends Error {}

/** Loads resources once, keeps them by their url, and hands them out at once afterwards. A failed one reads as absent. */
class Loader {
  /** How many resources load side by side. */
  maxLoader = 10;
  /** How often a broken transfer is tried again. */
  retryNum = 10;
  /** Every address passes this function on its way out; whoever redirects folders wraps it. */
  formatUrl: (url: string) => string = url => this.versioned(url);
  source: FileSource = new JoinedFiles(fetchFile).read;
  /** Hears when transfers keep failing, and when one arrives again or none is waited for any more. */
  onTrouble: (isStuck: boolean) => void = () => {};
  /** Hears when a file of this build can't be found any more: the game may have been renewed. */
  onGone: () => void = () => {};

  private readonly kinds = new Map<ResType, Kind>();
  private readonly byExtension = new Map<string, ResType>();
  private readonly resources = new Map<string, unknown>();
  private readonly line = new LoadLine<LoadItem>(
    () => this.maxLoader,
    item => this.make(item),
    () => this.tellCalm(),
  );
  /** What broke off on its way, and may still be there. */
  private readonly unreached = new Set<string>();
  private insisting = 0;
  private isStuck = false;
  /** A transfer was given up, and nothing has arrived since: the next ones get a single try, so that nobody waits for each of them. */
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

  /** Resolves with true when all of them are there; never rejects. */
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

  /** As `load`, for what nothing can go on without: a broken line is waited for, as long as somebody wants it. */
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

  /** Puts a resource there that wasn't loaded under this url of its own, such as a picture of an atlas. */
  cacheRes(url: string, resource: unknown): void {
    this.resources.set(url, resource);
  }

  /** Gives its memory back; asking for it again loads it again. */
  clearRes(url: string): void {
    const resource = this.resources.get(url);
    if (resource === undefined) return;
    this.resources.delete(url);
    this.kinds.get(this.typeOf({ url }))?.release?.(resource);
  }

  /** All else gives its memory back, and has it again once it's loaded again. */
  restAllBut(items: readonly (string | LoadItem)[]): void {
    const needed = new Set(items.map(each => (typeof each === 'string' ? each : each.url)));
    const kept = new Set([...needed].flatMap(url => this.sleepersOf(url)));
    for (const [url, resource] of [...this.resources]) {
      if (needed.has(url)) continue;
      for (const sleeper of this.sleepersOf(url)) if (!kept.has(sleeper)) sleeper.rest();
      if (this.kinds.get(this.typeOf({ url }))?.isIdle?.(resource, url)) this.clearRes(url);
    }
  }

  /** It's there, with all that it's made of. */
  isAwake(url: string): boolean {
    return this.resources.has(url) && !this.sleepersOf(url).some(({ isResting }) => isResting);
  }

  get count(): number {
    return this.resources.size;
  }

  /**
   * Reads which file name each resource has in this build. Nothing is found without the list: whoever answers with
   * something else is asked again until it comes.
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

  /** Whether the files have other names by now. */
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

  /** The file's bytes, with retries. Rejects when it isn't to be had. */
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
    // Tables name no file for things without one; the page itself would answer.
    if (!url) return Promise.resolve(false);
    return this.resources.has(url) ? this.wake(url) : this.line.join(item);
  }

  /** Nothing is waited for any more. */
  private tellCalm(): void {
    if (this.line.isIdle && this.insisting === 0) this.tellTrouble(false);
  }

  private async make(item: LoadItem): Promise<boolean> {
    const { url } = item;
    // An atlas comes with its first picture, while it waits in line itself.
    if (this.resources.has(url)) return this.wake(url);
    const type = this.typeOf(item);
    const kind = this.kinds.get(type);
    if (!kind) {
      reportOnce(`kind ${type}`, `Nothing here loads "${type}" (${url}).`);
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
    // It may share something with others that rest.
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

// The wait is between two tries of a transfer, which goes on while the game is paused or not yet running.
const retryMs = (tries: number): number => Math.min(LONGEST_RETRY_MS, FIRST_RETRY_MS * 2 ** (tries - 1));
const pause = (ms: number) => new Promise<void>(done => setTimeout(done, ms));

export const loader = new Loader();
