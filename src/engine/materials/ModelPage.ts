import { ImagePage } from '../assets/ImagePage.ts';
import type { Sleeper } from '../assets/Loader.ts';
import { decodePicture } from '../host/decodePicture.ts';

/** An image file for models. Unlike 2D pictures its colours aren't multiplied by alpha. Its memory is freed together with the model's. */
export class ModelPage extends ImagePage implements Sleeper {
  override isWorn = true;
  /** Callbacks that remove the texture from the graphics card, and upload it again. */
  onRest = () => {};
  onWake: (image: ImageBitmap) => void = () => {};
  private resting = false;
  private coming?: Promise<void>;

  static async load(url: string): Promise<ModelPage> {
    const decode = () => decodePicture(url, 'none');
    const { width, height, image } = await decode();
    return new ModelPage(width, height, image, async () => (await decode()).image);
  }

  get isResting(): boolean {
    return this.resting;
  }

  rest(): void {
    this.coming = undefined;
    if (this.resting) return;
    this.resting = true;
    this.sent();
    this.onRest();
  }

  wake(): Promise<void> {
    if (this.coming) return this.coming;
    const isWanted = () => this.coming === coming && !this.isReleased;
    const coming = this.bring(isWanted).finally(() => {
      if (this.coming === coming) this.coming = undefined;
    });
    this.coming = coming;
    return coming;
  }

  private async bring(isWanted: () => boolean): Promise<void> {
    const image = await this.fetchAgain(isWanted);
    if (!isWanted()) return;
    this.resting = false;
    if (image) this.onWake(image);
  }
}
