/** A colour with alpha. Values go from 0 to 1, but may be higher for lights. */
export class Color {
  constructor(
    public r = 1,
    public g = 1,
    public b = 1,
    public a = 1,
  ) {}

  static readonly RED: Readonly<Color> = new Color(1, 0, 0);
  static readonly GREEN: Readonly<Color> = new Color(0, 1, 0);
  static readonly BLUE: Readonly<Color> = new Color(0, 0, 1);
  static readonly YELLOW: Readonly<Color> = new Color(1, 1, 0);

  /** From "#rrggbb" or "#rrggbbaa". */
  static parse(text: string): Color {
    const part = (at: number, missing: number) => (text.length >= at + 2 ? parseInt(text.slice(at, at + 2), 16) / 255 : missing);
    return new Color(part(1, 1), part(3, 1), part(5, 1), part(7, 1));
  }

  clone(): Color {
    return new Color(this.r, this.g, this.b, this.a);
  }
}
