/** Decodes the file anew. Not there without a browser. */
type Decode = () => Promise<ImageBitmap | undefined>;

/**
 * A picture file. Its pixels are kept once: here until the graphics card has them, and from then on only there, for they
 * are many and phones are small. Without a browser it knows only its size.
 */
export class ImagePage {
  /** Whoever made something of the picture on the graphics card gives it back here. */
  readonly onRelease = new Set<() => void>();
  isReleased = false;
  /** Takes it from the graphics card. Whoever draws it once more fetches it again. */
  putAside = () => {};
  /** Models wear it, and nobody knows how many. */
  isWorn = false;

  constructor(
    readonly width: number,
    readonly height: number,
    private pixels?: ImageBitmap,
    private readonly decode: Decode = () => Promise.resolve(undefined),
  ) {}

  /** What is to be given to the graphics card now. */
  get unsent(): ImageBitmap | undefined {
    return this.pixels;
  }

  sent(): void {
    this.pixels?.close();
    this.pixels = undefined;
  }

  /** For a graphics card that has lost it, or gave it away. Nothing when nobody needs it any more. */
  async fetchAgain(isWanted = () => !this.isReleased): Promise<ImageBitmap | undefined> {
    coming++;
    try {
      const pixels = await this.decode();
      if (isWanted()) {
        this.sent();
        return (this.pixels = pixels);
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
    this.sent();
  }
}

let coming = 0;

/** Some pictures are on their way back to the graphics card. */
export const arePagesComing = () => coming > 0;
