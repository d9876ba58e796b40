import { imageSize } from '../assets/imageSize.ts';
import { loader } from '../assets/Loader.ts';
import { ImagePage } from '../assets/Texture.ts';

/**
 * A picture for models. Unlike those of the 2D layer its colours aren't multiplied by alpha, and it doesn't keep its
 * pixels once the graphics card has them: they are many, and phones are small.
 */
export class ModelPage extends ImagePage {
  private constructor(
    private readonly url: string,
    size: { width: number; height: number },
    private pixels?: ImageBitmap,
  ) {
    super(size.width, size.height);
  }

  static async load(url: string): Promise<ModelPage> {
    const bytes = await loader.fetchBytes(url);
    if (typeof createImageBitmap !== 'function') return new ModelPage(url, imageSize(bytes) ?? { width: 0, height: 0 });
    const image = await decode(bytes);
    return new ModelPage(url, image, image);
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
    this.pixels = await decode(await loader.fetchBytes(this.url));
    return this.pixels;
  }

  override release(): void {
    super.release();
    this.sent();
  }
}

const decode = (bytes: ArrayBuffer) => createImageBitmap(new Blob([bytes]), { premultiplyAlpha: 'none', colorSpaceConversion: 'none' });
