/** Loads and decodes the file again. Undefined without a browser. */
type Decode = () => Promise<ImageBitmap | undefined>;

/**
 * An image file. To save memory its pixels are kept only until they have been uploaded to the graphics card. Without a
 * browser only the size is known.
 */
export class ImagePage {
  /** Callbacks that free what was made from the picture on the graphics card. */
  readonly onRelease = new Set<() => void>();
  isReleased = false;
  /** Removes the picture from the graphics card. It's loaded again when it's drawn the next time. */
  removeFromCard = () => {};
  /** Whether models use the picture. Their number isn't tracked. */
  isUsedByModels = false;

  constructor(
    readonly width: number,
    readonly height: number,
    private $pixelsToUpload?: ImageBitmap,
    private readonly decode: Decode = () => Promise.resolve(undefined),
  ) {}

  /** The pixels that must still be uploaded to the graphics card. */
  get pixelsToUpload(): ImageBitmap | undefined {
    return this.$pixelsToUpload;
  }

  dropPixels(): void {
    this.$pixelsToUpload?.close();
    this.$pixelsToUpload = undefined;
  }

  /** Loads the pixels again after the graphics card has lost them or they were removed from it. Undefined if they're no longer needed. */
  async reloadPixels(isWanted = () => !this.isReleased): Promise<ImageBitmap | undefined> {
    coming++;
    try {
      const pixels = await this.decode();
      if (isWanted()) {
        this.dropPixels();
        return (this.$pixelsToUpload = pixels);
      }
      pixels?.close();
      return undefined;
    } finally {
      coming--;
    }
  }

  release(): void {
    if (this.isReleased) return;
    this.isReleased = true;
    for (const release of this.onRelease) release();
    this.onRelease.clear();
    this.dropPixels();
  }
}

let coming = 0;

/** Whether any pictures are being loaded again for the graphics card. */
export const arePagesReloading = () => coming > 0;
