import { timer } from '../time/timer.ts';
import { loadAtlas, type Atlas } from './Atlas.ts';
import type { AtlasIndex } from './AtlasRecord.ts';
import { loader } from './Loader.ts';
import { loadPage } from './loadPage.ts';
import type { ImagePage } from './ImagePage.ts';
import { Texture } from './Texture.ts';

/** Shows a picture by its path, and hears when the picture comes or goes. */
export interface PictureUser {
  pictureChanged(): void;
}

/** Pictures by their paths, whether they lie in an atlas or in a file of their own. */
class Pictures {
  /** The atlas or the smaller file in which a picture lies. What isn't named here is a file of its own. */
  private readonly atlasOf = new Map<string, string>();
  private readonly users = new Map<string, Set<PictureUser>>();
  private readonly announced = new Set<ImagePage>();

  /** Reads which pictures lie in which atlas. Without the list each picture is a file of its own. */
  async enableAtlases(indexUrl: string): Promise<boolean> {
    const isThere = await loader.insist([indexUrl]);
    const index = loader.getRes<AtlasIndex>(indexUrl);
    for (const [atlas, paths] of Object.entries(index?.atlases ?? {})) for (const path of paths) this.atlasOf.set(path, atlas);
    return isThere;
  }

  /** The picture, if it's in memory. */
  find(path: string): Texture | undefined {
    return loader.getRes<Texture>(path) ?? loader.getRes<Atlas>(this.atlasOf.get(path) ?? '')?.textures.get(path);
  }

  /** The file that a picture comes with. */
  fileOf(path: string): string {
    return this.atlasOf.get(path) ?? path;
  }

  /** The user is told when the picture has come, and when its memory was given back. */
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

  /** Nobody shows the picture, and it isn't a part of something larger. */
  isIdle({ frame, page }: Texture, path: string): boolean {
    return !frame && !page.isWorn && !this.users.has(path);
  }

  isAtlasIdle(atlas: Atlas): boolean {
    return ![...atlas.textures].some(([path, { page }]) => page.isWorn || this.users.has(path));
  }

  get userCount(): number {
    let count = 0;
    for (const users of this.users.values()) count += users.size;
    return count;
  }

  /** These will be seen soon: the graphics card gets them one by one, not all in the frame that shows them first. */
  announce(paths: Iterable<string>): void {
    for (const path of paths) {
      const texture = this.find(path);
      if (texture) this.announced.add(texture.page);
    }
  }

  /** Who shows these is covered for a while. */
  putAside(paths: Iterable<string>): void {
    for (const path of paths) this.find(path)?.page.putAside();
  }

  nextAnnounced(): ImagePage | undefined {
    const [page] = this.announced;
    if (page) this.announced.delete(page);
    return page?.isReleased ? undefined : page;
  }

  /** Fetches a picture alone, or out of its atlas, which then stays for its neighbours. */
  async fetch(path: string): Promise<Texture> {
    const atlasUrl = this.atlasOf.get(path);
    if (!atlasUrl?.endsWith('.atlas')) return new Texture(await loadPage(atlasUrl ?? path));
    const atlas = loader.getRes<Atlas>(atlasUrl) ?? (await loadAtlas(atlasUrl));
    const texture = atlas.textures.get(path);
    if (!texture) throw new Error(`not in ${atlasUrl}`);
    return texture;
  }

  /** Gives a picture's memory back. Pictures of an atlas go with their atlas. */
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
    timer.callLater(this, this.bringMissing);
  }

  /** Fetches again what somebody still shows. It waits for the end of the frame: most who showed it are leaving too. */
  private bringMissing(): void {
    for (const path of this.users.keys()) if (!this.find(path)) this.bring(path);
  }

  /** However long the line is broken: a screen that stands there with holes in it is filled when it's back. */
  private bring(path: string): void {
    void loader.insist([path], () => this.users.has(path)).then(isThere => {
      if (isThere) for (const user of [...(this.users.get(path) ?? [])]) user.pictureChanged();
    });
  }
}

export const pictures = new Pictures();

loader.addType('image', url => pictures.fetch(url), ['png', 'jpg', 'jpeg', 'webp'], texture => pictures.release(texture as Texture), {
  isIdle: (texture, path) => pictures.isIdle(texture as Texture, path),
});
loader.addType('atlas', loadAtlas, ['atlas'], atlas => pictures.releaseAtlas(atlas as Atlas), { isIdle: atlas => pictures.isAtlasIdle(atlas as Atlas) });
