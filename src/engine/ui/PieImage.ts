import { Change } from './Change.ts';
import { Image } from './Image.ts';

/** A picture that is cut to a disc, or to a sector of it. It looks as if it were masked, but is as fast as a normal picture. */
export class PieImage extends Image {
  override readonly pictureKind = 'pie';
  private $start = 0;
  private $end = 360;

  /** Degrees, clockwise from the right. */
  get start(): number {
    return this.$start;
  }

  /** The end of the visible sector. If it equals `start`, nothing is visible. */
  get end(): number {
    return this.$end;
  }

  /** Shows the sector from `start` to `end`, clockwise. Costs nothing if the values are unchanged. */
  cut(start: number, end: number): void {
    if (start === this.$start && end === this.$end) return;
    this.$start = start;
    this.$end = end;
    this.changed(Change.CONTENT);
  }
}
