import type { Sleeper } from '../assets/Loader.ts';
import { ImagePage } from '../assets/Texture.ts';
import { decodePicture } from '../host/decodePicture.ts';

/**
 * A picture for models. Unlike those of the 2D layer its colours aren't multiplied by alpha, and it doesn't keep its
 * pixels once the graphics card has them: they are many, and phones are small.
 */
export class ModelPage extends ImagePage implements Sleeper {
  override isWorn = true;
  /** Whoever has given it to the graphics card takes it away from there, and gives it anew. */
  onRest = () => {};
  onWake: (image: ImageBitmap) => void = () => {};
  private resting = false;
  private coming?: Promise<void>;

  private constructor(
    private readonly url: string,
    size: { width: number; height: number },
    private pixels?: ImageBitmap,
  ) {
    super(size.width, size.height);
  }

  static async load(url: string): Promise<ModelPage> {
    const decoded = await decodePicture(url, 'none');
    return new ModelPage(url, decoded, decoded.image);
  }

  /** What is to be given to the graphics card now. */
  get unsent(): ImageBitmap | undefined {
    return this.pixels;
  }

  sent(): void {
    this.pixels?.close();
    this.pixels = undefined;
  }

  /** The graphics card has lost it. */
  async fetchAgain(): Promise<ImageBitmap | undefined> {
    this.sent();
    this.pixels = (await decodePicture(this.url, 'none')).image;
    return this.pixels;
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
    const { image } = await decodePicture(this.url, 'none');
    if (!isWanted()) {
      image?.close();
      return;
    }
    this.resting = false;
    this.pixels = image;
    if (image) this.onWake(image);
  }

  override release(): void {
    super.release();
    this.sent();
  }
}
