import type { AtlasFrame } from './AtlasRecord.ts';

/** A decoded picture file. Without a browser it knows only its size. */
export class ImagePage {
  /** Whoever made something of the picture on the graphics card gives it back here. */
  readonly onRelease = new Set<() => void>();
  isReleased = false;
  /** Models wear it, and nobody knows how many. */
  isWorn = false;
  /** Takes it from the graphics card, which has it again when it's drawn. */
  leaveCard = () => {};

  constructor(
    readonly width: number,
    readonly height: number,
    /** Colours are multiplied by alpha. */
    readonly image?: ImageBitmap,
  ) {}

  release(): void {
    if (this.isReleased) return;
    this.isReleased = true;
    for (const release of this.onRelease) release();
    this.onRelease.clear();
    this.image?.close();
  }
}

/** A picture as widgets see it: a whole file or a part of an atlas page. */
export class Texture {
  constructor(
    readonly page: ImagePage,
    /** Its place on the page; the whole page when absent. */
    readonly frame?: AtlasFrame,
  ) {}

  /** Size with the clear borders that an atlas may have trimmed. */
  get width(): number {
    return this.frame?.fullWidth ?? this.frame?.w ?? this.page.width;
  }

  get height(): number {
    return this.frame?.fullHeight ?? this.frame?.h ?? this.page.height;
  }
}
