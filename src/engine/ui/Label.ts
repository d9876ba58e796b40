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
  private $words = '';
  private $points = 20;
  private $ink = '#000000';
  private $slants = false;
  private $hasLine = false;
  private $alignment: Align = 'left';
  private $verticalAlignment: VerticalAlign = 'top';
  private $outline = 0;
  private $outlineInk = '#000000';
  private $wraps = false;
  private $gap = 0;
  private $surplus = 'visible';
  private $margins: readonly number[] = [0, 0, 0, 0];
  private $offset = 0;
  private $broken: Flow | null = null;

  /** No effect: the game has only one font, which is bold. Layouts may still set these. */
  font: string | null = null;
  bold = false;

  constructor(text = '') {
    super();
    this.$words = text;
  }

  get text(): string {
    return this.$words;
  }
  set text(value: string | number | null | undefined) {
    const text = value === null || value === undefined ? '' : String(value);
    if (text === this.$words) return;
    this.$words = text;
    this.$offset = 0;
    this.reflow();
  }

  /** The text and colour that are drawn now. */
  get shownText(): string {
    return this.$words;
  }

  get shownColor(): string {
    return this.$ink;
  }

  get fontSize(): number {
    return this.$points;
  }
  set fontSize(value: number) {
    if (value === this.$points) return;
    this.$points = value;
    this.reflow();
  }

  get color(): string {
    return this.$ink;
  }
  set color(value: string) {
    if (value === this.$ink) return;
    this.$ink = value;
    this.changed(Change.CONTENT);
  }

  get italic(): boolean {
    return this.$slants;
  }
  set italic(value: boolean) {
    this.$slants = value;
    this.changed(Change.CONTENT);
  }

  get underline(): boolean {
    return this.$hasLine;
  }
  set underline(value: boolean) {
    this.$hasLine = value;
    this.changed(Change.CONTENT);
  }

  get align(): Align {
    return this.$alignment;
  }
  set align(value: Align) {
    this.$alignment = value;
    this.changed(Change.CONTENT);
  }

  get valign(): VerticalAlign {
    return this.$verticalAlignment;
  }
  set valign(value: VerticalAlign) {
    this.$verticalAlignment = value;
    this.changed(Change.CONTENT);
  }

  /** Width of the outline around the letters. */
  get stroke(): number {
    return this.$outline;
  }
  set stroke(value: number) {
    this.$outline = value;
    this.changed(Change.CONTENT);
  }

  get strokeColor(): string {
    return this.$outlineInk;
  }
  set strokeColor(value: string) {
    this.$outlineInk = value;
    this.changed(Change.CONTENT);
  }

  get wordWrap(): boolean {
    return this.$wraps;
  }
  set wordWrap(value: boolean) {
    this.$wraps = value;
    this.reflow();
  }

  /** Space between lines in pixels. */
  get leading(): number {
    return this.$gap;
  }
  set leading(value: number) {
    this.$gap = value;
    this.reflow();
  }

  /** What happens to text outside the label: "visible" shows it; "hidden" and "scroll" cut it off. */
  get overflow(): string {
    return this.$surplus;
  }
  set overflow(value: string | null) {
    this.$surplus = value ?? 'visible';
    this.changed(Change.CONTENT);
  }

  /** The distances between the label's edges and its text, as "top,right,bottom,left" in pixels. */
  get padding(): string {
    return this.$margins.join(',');
  }
  set padding(value: string | null) {
    const margins = (value ?? '').split(',').map(Number);
    this.$margins = [0, 1, 2, 3].map(side => margins[side] || 0);
    this.reflow();
  }

  /** How far a cut-off text has been scrolled, in pixels. */
  override get scrollY(): number {
    return this.$offset;
  }
  override set scrollY(value: number) {
    const offset = Math.max(0, Math.min(value, this.maxScrollY));
    if (offset === this.$offset) return;
    this.$offset = offset;
    this.changed(Change.CONTENT);
  }

  get maxScrollY(): number {
    return Math.max(0, this.textHeight + this.$margins[0]! + this.$margins[2]! - this.height);
  }

  get clipsText(): boolean {
    return this.$surplus === 'hidden' || this.$surplus === 'scroll';
  }

  /** The width of the text itself. */
  get textWidth(): number {
    return this.$flow.widest * this.$points;
  }

  get textHeight(): number {
    const count = this.lines.length;
    return count * this.lineHeight + (count - 1) * this.$gap;
  }

  get lineHeight(): number {
    return this.$points * LINE_HEIGHT;
  }

  get paddings(): readonly number[] {
    return this.$margins;
  }

  /** The text, split into lines. */
  get lines(): readonly TextLine[] {
    return this.$flow.lines;
  }

  protected override measureWidth(): number {
    return this.textWidth + this.$margins[1]! + this.$margins[3]!;
  }

  protected override measureHeight(): number {
    return this.textHeight + this.$margins[0]! + this.$margins[2]!;
  }

  private get $flow(): Flow {
    const room = this.$wraps && this.hasOwnWidth ? Math.max(0, this.width - this.$margins[1]! - this.$margins[3]!) / this.$points : Infinity;
    if (this.$broken?.room === room) return this.$broken;
    const lines = breakLines(this.shownText, room);
    return (this.$broken = { room, lines, widest: lines.reduce((widest, line) => Math.max(widest, line.width), 0) });
  }

  protected reflow(): void {
    this.$broken = null;
    this.changed(Change.CONTENT);
    this.contentSizeChanged();
  }
}
