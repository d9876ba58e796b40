import { breakLines, type TextLine } from '../text/breakLines.ts';
import { Change } from './Change.ts';
import { Node2D } from './Node2D.ts';

export type Align = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'middle' | 'bottom';

interface Flow {
  room: number;
  lines: readonly TextLine[];
  widest: number;
}

/** The height of a line, as a share of the font size. */
const LINE_HEIGHT = 1.2;

/** A text in the game's font. Without a width and height it has the size of its text. */
export class Label extends Node2D {
  override readonly pictureKind: string = 'text';
  private $text = '';
  private $fontSize = 20;
  private $color = '#000000';
  private $italic = false;
  private $underline = false;
  private $align: Align = 'left';
  private $valign: VerticalAlign = 'top';
  private $stroke = 0;
  private $strokeColor = '#000000';
  private $wordWrap = false;
  private $leading = 0;
  private $overflow = 'visible';
  private $paddings: readonly number[] = [0, 0, 0, 0];
  private $scrollY = 0;
  private $lastFlow: Flow | null = null;

  /** No effect: the game has only one font, which is bold. Layouts may still set these. */
  font: string | null = null;
  bold = false;

  constructor(text = '') {
    super();
    this.$text = text;
  }

  get text(): string {
    return this.$text;
  }
  set text(value: string | number | null | undefined) {
    const text = value === null || value === undefined ? '' : String(value);
    if (text === this.$text) return;
    this.$text = text;
    this.$scrollY = 0;
    this.reflow();
  }

  /** The text and colour that are drawn now. */
  get shownText(): string {
    return this.$text;
  }

  get shownColor(): string {
    return this.$color;
  }

  get fontSize(): number {
    return this.$fontSize;
  }
  set fontSize(value: number) {
    if (value === this.$fontSize) return;
    this.$fontSize = value;
    this.reflow();
  }

  get color(): string {
    return this.$color;
  }
  set color(value: string) {
    if (value === this.$color) return;
    this.$color = value;
    this.changed(Change.CONTENT);
  }

  get italic(): boolean {
    return this.$italic;
  }
  set italic(value: boolean) {
    this.$italic = value;
    this.changed(Change.CONTENT);
  }

  get underline(): boolean {
    return this.$underline;
  }
  set underline(value: boolean) {
    this.$underline = value;
    this.changed(Change.CONTENT);
  }

  get align(): Align {
    return this.$align;
  }
  set align(value: Align) {
    this.$align = value;
    this.changed(Change.CONTENT);
  }

  get valign(): VerticalAlign {
    return this.$valign;
  }
  set valign(value: VerticalAlign) {
    this.$valign = value;
    this.changed(Change.CONTENT);
  }

  /** Width of the outline around the letters. */
  get stroke(): number {
    return this.$stroke;
  }
  set stroke(value: number) {
    this.$stroke = value;
    this.changed(Change.CONTENT);
  }

  get strokeColor(): string {
    return this.$strokeColor;
  }
  set strokeColor(value: string) {
    this.$strokeColor = value;
    this.changed(Change.CONTENT);
  }

  get wordWrap(): boolean {
    return this.$wordWrap;
  }
  set wordWrap(value: boolean) {
    this.$wordWrap = value;
    this.reflow();
  }

  /** Space between lines in pixels. */
  get leading(): number {
    return this.$leading;
  }
  set leading(value: number) {
    this.$leading = value;
    this.reflow();
  }

  /** What happens to text outside the label: "visible" shows it; "hidden" and "scroll" cut it off. */
  get overflow(): string {
    return this.$overflow;
  }
  set overflow(value: string | null) {
    this.$overflow = value ?? 'visible';
    this.changed(Change.CONTENT);
  }

  /** The distances between the label's edges and its text, as "top,right,bottom,left" in pixels. */
  get padding(): string {
    return this.$paddings.join(',');
  }
  set padding(value: string | null) {
    const margins = (value ?? '').split(',').map(Number);
    this.$paddings = [0, 1, 2, 3].map(side => margins[side] || 0);
    this.reflow();
  }

  /** How far a cut-off text has been scrolled, in pixels. */
  override get scrollY(): number {
    return this.$scrollY;
  }
  override set scrollY(value: number) {
    const offset = Math.max(0, Math.min(value, this.maxScrollY));
    if (offset === this.$scrollY) return;
    this.$scrollY = offset;
    this.changed(Change.CONTENT);
  }

  get maxScrollY(): number {
    return Math.max(0, this.textHeight + this.$paddings[0]! + this.$paddings[2]! - this.height);
  }

  get clipsText(): boolean {
    return this.$overflow === 'hidden' || this.$overflow === 'scroll';
  }

  /** The width of the text itself. */
  get textWidth(): number {
    return this.$flow.widest * this.$fontSize;
  }

  get textHeight(): number {
    const count = this.lines.length;
    return count * this.lineHeight + (count - 1) * this.$leading;
  }

  get lineHeight(): number {
    return this.$fontSize * LINE_HEIGHT;
  }

  get paddings(): readonly number[] {
    return this.$paddings;
  }

  /** The text, split into lines. */
  get lines(): readonly TextLine[] {
    return this.$flow.lines;
  }

  protected override measureWidth(): number {
    return this.textWidth + this.$paddings[1]! + this.$paddings[3]!;
  }

  protected override measureHeight(): number {
    return this.textHeight + this.$paddings[0]! + this.$paddings[2]!;
  }

  private get $flow(): Flow {
    const room = this.$wordWrap && this.hasOwnWidth ? Math.max(0, this.width - this.$paddings[1]! - this.$paddings[3]!) / this.$fontSize : Infinity;
    if (this.$lastFlow?.room === room) return this.$lastFlow;
    const lines = breakLines(this.shownText, room);
    return (this.$lastFlow = { room, lines, widest: lines.reduce((widest, line) => Math.max(widest, line.width), 0) });
  }

  protected reflow(): void {
    this.$lastFlow = null;
    this.changed(Change.CONTENT);
    this.contentSizeChanged();
  }
}
