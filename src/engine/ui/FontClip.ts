import { Change } from './Change.ts';
import { Image } from './Image.ts';
import type { Align } from './Label.ts';

/** Text in characters from a picture. `sheet` lists the characters in the picture, one word per row. */
export class FontClip extends Image {
  override readonly pictureKind = 'signs';
  private $signs = '';
  private $shown = '';
  private $runsDown = false;
  private $gapX = 0;
  private $gapY = 0;
  private $alignment: Align = 'left';

  /** The characters in the picture, such as "0123456789". A space starts the next row. */
  get sheet(): string {
    return this.$signs;
  }
  set sheet(value: string | null) {
    this.$signs = value ?? '';
    this.pictureChanged();
  }

  get value(): string {
    return this.$shown;
  }
  set value(value: string | number | null) {
    const text = value === null ? '' : String(value);
    if (text === this.$shown) return;
    this.$shown = text;
    this.pictureChanged();
  }

  /** "horizontal" or "vertical". */
  get direction(): string {
    return this.$runsDown ? 'vertical' : 'horizontal';
  }
  set direction(value: string | null) {
    this.$runsDown = value === 'vertical';
    this.pictureChanged();
  }

  get spaceX(): number {
    return this.$gapX;
  }
  set spaceX(value: number) {
    this.$gapX = value;
    this.pictureChanged();
  }

  get spaceY(): number {
    return this.$gapY;
  }
  set spaceY(value: number) {
    this.$gapY = value;
    this.pictureChanged();
  }

  get align(): Align {
    return this.$alignment;
  }
  set align(value: Align) {
    this.$alignment = value;
    this.changed(Change.CONTENT);
  }

  /** The position of each character in the picture and on the node. */
  get places(): { column: number; row: number; x: number; y: number }[] {
    const rows = this.$signs.split(' ');
    const { width, height } = this.signSize;
    const spare = this.hasOwnWidth && !this.$runsDown ? this.width - this.measureWidth() : 0;
    const start = this.$alignment === 'center' ? spare / 2 : this.$alignment === 'right' ? spare : 0;
    return Array.from(this.$shown).flatMap((sign, i) => {
      const row = rows.findIndex(each => each.includes(sign));
      if (row < 0) return [];
      const x = start + (this.$runsDown ? 0 : i * (width + this.$gapX));
      return [{ column: Array.from(rows[row]!).indexOf(sign), row, x, y: this.$runsDown ? i * (height + this.$gapY) : 0 }];
    });
  }

  get signSize(): { width: number; height: number } {
    const rows = this.$signs.split(' ');
    const columns = Math.max(1, ...rows.map(row => Array.from(row).length));
    return { width: (this.source?.width ?? 0) / columns, height: (this.source?.height ?? 0) / rows.length };
  }

  protected override measureWidth(): number {
    const count = this.$runsDown ? 1 : Array.from(this.$shown).length;
    return Math.max(0, count * (this.signSize.width + this.$gapX) - this.$gapX);
  }

  protected override measureHeight(): number {
    const count = this.$runsDown ? Array.from(this.$shown).length : 1;
    return Math.max(0, count * (this.signSize.height + this.$gapY) - this.$gapY);
  }
}
