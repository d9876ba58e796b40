import { Change } from './Change.ts';
import { Image } from './Image.ts';

/**
 * A picture cut to the disc that fits into it, or to a sector of that disc. It looks like a picture under a mask, and costs no
 * more than a picture.
 */
export class PieImage extends Image {
  override readonly pictureKind = 'pie';
  #start = 0;
  #end = 360;

  /** Degrees, 0 to the right, growing clockwise. */
  get start(): number {
    return this.#start;
  }

  /** As far after the start as the picture shows; the start itself: nothing. */
  get end(): number {
    return this.#end;
  }

  /** Shows the sector that runs clockwise from start to end. The same once more costs nothing. */
  cut(start: number, end: number): void {
    if (start === this.#start && end === this.#end) return;
    this.#start = start;
    this.#end = end;
    this.changed(Change.CONTENT);
  }
}
