import { ImagePage } from '../assets/ImagePage.ts';
import type { Unloadable } from '../assets/Loader.ts';
import { decodePicture } from '../host/decodePicture.ts';

/** An image file for models. Unlike 2D pictures its colours aren't multiplied by alpha. Its memory is freed together with the model's. */
export class ModelPage extends ImagePage implements Unloadable {
  override isUsedByModels = true;
  isUnloaded = false;
  /** Removes the texture from the graphics card. Set by the texture. */
  onUnload = () => {};
  /** Uploads the texture again. Set by the texture. */
  onReload: (image: ImageBitmap) => void = () => {};
  private coming?: Promise<void>;

  static async load(url: string): Promise<ModelPage> {
    const decode = () => decodePicture(url, 'none');
    const { width, height, image } = await decode();
    return new ModelPage(width, height, image, async () => (await decode()).image);
  }

  unload(): void {
    this.coming = undefined;
    if (this.isUnloaded) return;
    this.isUnloaded = true;
    this.dropPixels();
    this.onUnload();
  }

  reload(): Promise<void> {
    if (this.coming) return this.coming;
    const isWanted = () => this.coming === coming && !this.isReleased;
    const coming = this.bring(isWanted).finally(() => {
      if (this.coming === coming) this.coming = undefined;
    });
    this.coming = coming;
    return coming;
  }

  private async bring(isWanted: () => boolean): Promise<void> {
    const image = await this.reloadPixels(isWanted);
    if (!isWanted()) return;
    this.isUnloaded = false;
    if (image) this.onReload(image);
  }
}
