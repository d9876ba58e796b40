import type { AtlasFrame } from './AtlasRecord.ts';
import type { ImagePage } from './ImagePage.ts';

/** A picture for widgets: a whole file, or a part of an atlas page. */
export class Texture {
  constructor(
    readonly page: ImagePage,
    /** The position on the page. Undefined if the texture is the whole page. */
    readonly frame?: AtlasFrame,
  ) {}

  /** The width, including transparent borders that were trimmed in the atlas. */
  get width(): number {
    return this.frame?.fullWidth ?? this.frame?.w ?? this.page.width;
  }

  get height(): number {
    return this.frame?.fullHeight ?? this.frame?.h ?? this.page.height;
  }
}
