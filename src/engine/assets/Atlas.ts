import type { AtlasRecord } from './AtlasRecord.ts';
import { loadPage } from './loadPage.ts';
import { loader } from './Loader.ts';
import type { ImagePage } from './ImagePage.ts';
import { Texture } from './Texture.ts';

/** A loaded atlas, with its pictures by path. */
export class Atlas {
  readonly textures: ReadonlyMap<string, Texture>;

  constructor(
    record: AtlasRecord,
    readonly pages: readonly ImagePage[],
  ) {
    this.textures = new Map(Object.entries(record.frames).map(([path, frame]) => [path, new Texture(pages[frame.page]!, frame)]));
  }

  release(): void {
    for (const page of this.pages) page.release();
  }
}

const running = new Map<string, Promise<Atlas>>();

/** Loads an atlas. Simultaneous requests share the same download. */
export function loadAtlas(url: string): Promise<Atlas> {
  let atlas = running.get(url);
  if (atlas) return atlas;
  atlas = fetchAtlas(url).finally(() => running.delete(url));
  running.set(url, atlas);
  return atlas;
}

async function fetchAtlas(url: string): Promise<Atlas> {
  const record = await loader.fetchJson<AtlasRecord>(url);
  const folder = url.slice(0, url.lastIndexOf('/') + 1);
  const atlas = new Atlas(record, await Promise.all(record.pages.map(page => loadPage(folder + page))));
  loader.cacheRes(url, atlas);
  return atlas;
}
