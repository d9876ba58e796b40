import { timer } from '../time/timer.ts';
import { loadAtlas, type Atlas } from './Atlas.ts';
import type { AtlasIndex } from './AtlasRecord.ts';
import { loader } from './Loader.ts';
import { loadPage } from './loadPage.ts';
import type { ImagePage } from './ImagePage.ts';
import { Texture } from './Texture.ts';

/** A node that shows a picture. It's notified when the picture is loaded or freed. */
export interface PictureUser {
  pictureChanged(): void;
}

/** Gives access to pictures by path, whether they're in an atlas or in files of their own. */
class Pictures {
  /** The atlas or joined file that contains a picture. Pictures that aren't listed have a file of their own. */
  private readonly atlasOf = new Map<string, string>();
  private readonly users = new Map<string, Set<PictureUser>>();
  private readonly announced = new Set<ImagePage>();

  /** Loads the list of pictures and atlases. Without it each picture is loaded as a separate file. */
  async enableAtlases(indexUrl: string): Promise<boolean> {
    const isThere = await loader.loadEssential([indexUrl]);
    const index = loader.getRes<AtlasIndex>(indexUrl);
    for (const [atlas, paths] of Object.entries(index?.atlases ?? {})) for (const path of paths) this.atlasOf.set(path, atlas);
    return isThere;
  }

  /** The picture, if it's in memory. */
  find(path: string): Texture | undefined {
    return loader.getRes<Texture>(path) ?? loader.getRes<Atlas>(this.atlasOf.get(path) ?? '')?.textures.get(path);
  }

  /** The file that must be loaded to get a picture. */
  fileOf(path: string): string {
    return this.atlasOf.get(path) ?? path;
  }

  /** Registers a node that shows a picture, and loads the picture if necessary. */
  use(path: string, user: PictureUser): void {
    let users = this.users.get(path);
    if (!users) this.users.set(path, (users = new Set()));
    users.add(user);
    if (!this.find(path)) this.bring(path);
  }

  leave(path: string, user: PictureUser): void {
    const users = this.users.get(path);
    users?.delete(user);
    if (users?.size === 0) this.users.delete(path);
  }

  /** Whether no node shows the picture and it isn't part of an atlas. */
  isIdle({ frame, page }: Texture, path: string): boolean {
    return !frame && !page.isUsedByModels && !this.users.has(path);
  }

  isAtlasIdle(atlas: Atlas): boolean {
    return ![...atlas.textures].some(([path, { page }]) => page.isUsedByModels || this.users.has(path));
  }

  get userCount(): number {
    let count = 0;
    for (const users of this.users.values()) count += users.size;
    return count;
  }

  /**
   * Uploads pictures that will soon be visible to the graphics card, a few per frame. Otherwise the frame that first
   * shows them would be slow.
   */
  uploadSoon(paths: Iterable<string>): void {
    for (const path of paths) {
      const texture = this.find(path);
      if (texture) this.announced.add(texture.page);
    }
  }

  /** Removes pictures from the graphics card, because the nodes that show them are covered for a while. */
  removeFromCard(paths: Iterable<string>): void {
    for (const path of paths) this.find(path)?.page.removeFromCard();
  }

  nextToUpload(): ImagePage | undefined {
    const [page] = this.announced;
    if (page) this.announced.delete(page);
    return page?.isReleased ? undefined : page;
  }

  /** Loads a picture, or the whole atlas that contains it. */
  async fetch(path: string): Promise<Texture> {
    const atlasUrl = this.atlasOf.get(path);
    if (!atlasUrl?.endsWith('.atlas')) return new Texture(await loadPage(atlasUrl ?? path));
    const atlas = loader.getRes<Atlas>(atlasUrl) ?? (await loadAtlas(atlasUrl));
    const texture = atlas.textures.get(path);
    if (!texture) throw new Error(`not in ${atlasUrl}`);
    return texture;
  }

  /** Frees a picture's memory. Pictures in an atlas are freed together with it. */
  release(texture: Texture): void {
    if (!texture.frame) texture.page.release();
    this.miss();
  }

  releaseAtlas(atlas: Atlas): void {
    atlas.release();
    for (const path of atlas.textures.keys()) loader.clearRes(path);
    this.miss();
  }

  private miss(): void {
    for (const [path, users] of this.users) if (!this.find(path)) for (const user of users) user.pictureChanged();
    timer.callLater(this, this.reloadMissing);
  }

  /**
   * Reloads freed pictures that are still shown. Runs at the end of the frame, because most of the nodes that showed them
   * are being removed too.
   */
  private reloadMissing(): void {
    for (const path of this.users.keys()) if (!this.find(path)) this.bring(path);
  }

  /** Keeps trying while the connection is down, so that a visible screen doesn't stay without its pictures. */
  private bring(path: string): void {
    void loader.loadEssential([path], () => this.users.has(path)).then(isThere => {
      if (isThere) for (const user of [...(this.users.get(path) ?? [])]) user.pictureChanged();
    });
  }
}

export const pictures = new Pictures();

loader.addType('image', url => pictures.fetch(url), ['png', 'jpg', 'jpeg', 'webp'], texture => pictures.release(texture as Texture), {
  isIdle: (texture, path) => pictures.isIdle(texture as Texture, path),
});
loader.addType('atlas', loadAtlas, ['atlas'], atlas => pictures.releaseAtlas(atlas as Atlas), { isIdle: atlas => pictures.isAtlasIdle(atlas as Atlas) });
