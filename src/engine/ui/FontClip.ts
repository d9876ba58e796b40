import { Change } from './Change.ts';
import { Image } from './Image.ts';
import type { Align } from './Label.ts';

/** Text in characters from a picture. `sheet` lists the characters in the picture, one word per row. */
export class FontClip extends Image {
  override readonly pictureKind = 'signs';
  private $sheet = '';
  private $value = '';
  private $runsDown = false;
  private $spaceX = 0;
  private $spaceY = 0;
  private $align: Align = 'left';

  /** The characters in the picture, such as "0123456789". A space starts the next row. */
  get sheet(): string {
    return this.$sheet;
  }
  set sheet(value: string | null) {
    this.$sheet = value ?? '';
    this.pictureChanged();
  }

  get value(): string {
    return this.$value;
  }
  set value(value: string | number | null) {
    const text = value === null ? '' : String(value);
    if (text === this.$value) return;
    this.$value = text;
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
    return this.$spaceX;
  }
  set spaceX(value: number) {
    this.$spaceX = value;
    this.pictureChanged();
  }

  get spaceY(): number {
    return this.$spaceY;
  }
  set spaceY(value: number) {
    this.$spaceY = value;
    this.pictureChanged();
  }

  get align(): Align {
    return this.$align;
  }
  set align(value: Align) {
    this.$align = value;
    this.changed(Change.CONTENT);
  }

  /** The position of each character in the picture and on the node. */
  get places(): { column: number; row: number; x: number; y: number }[] {
    const rows = this.$sheet.split(' ');
    const { width, height } = this.signSize;
    const spare = this.hasOwnWidth && !this.$runsDown ? this.width - this.measureWidth() : 0;
    const start = this.$align === 'center' ? spare / 2 : this.$align === 'right' ? spare : 0;
    return Array.from(this.$value).flatMap((sign, i) => {
      const row = rows.findIndex(each => each.includes(sign));
      if (row < 0) return [];
      const x = start + (this.$runsDown ? 0 : i * (width + this.$spaceX));
      return [{ column: Array.from(rows[row]!).indexOf(sign), row, x, y: this.$runsDown ? i * (height + this.$spaceY) : 0 }];
    });
  }

  get signSize(): { width: number; height: number } {
    const rows = this.$sheet.split(' ');
    const columns = Math.max(1, ...rows.map(row => Array.from(row).length));
    return { width: (this.source?.width ?? 0) / columns, height: (this.source?.height ?? 0) / rows.length };
  }

  protected override measureWidth(): number {
    const count = this.$runsDown ? 1 : Array.from(this.$value).length;
    return Math.max(0, count * (this.signSize.width + this.$spaceX) - this.$spaceX);
  }

  protected override measureHeight(): number {
    const count = this.$runsDown ? Array.from(this.$value).length : 1;
    return Math.max(0, count * (this.signSize.height + this.$spaceY) - this.$spaceY);
  }
}
