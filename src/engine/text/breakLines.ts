import { letterWidth } from './letterWidth.ts';

export interface TextLine {
  text: string;
  /** The width of the line, as a share of the font size. */
  width: number;
}

// Characters that mustn't start a line, and those that mustn't end one.
const NO_START = new Set('，。、；：！？）》」』】〉〕］｝”’…—～·％‰℃,.;:!?)]}%»');
const NO_END = new Set('（《「『【〈〔［｛“‘￥＄([{«$');
const TOLERANCE = 1e-6;

/** Splits a text into lines: at its line breaks, and where a line would be wider than `room` times the font size. */
export function breakLines(text: string, room = Infinity): TextLine[] {
  const lines: TextLine[] = [];
  for (const paragraph of text.split(/\r\n|\r|\n/)) breakParagraph(Array.from(paragraph), room, lines);
  return lines;
}

function breakParagraph(chars: readonly string[], room: number, lines: TextLine[]): void {
  let start = 0;
  let width = 0;
  let breakAt = 0;
  for (let i = 0; i < chars.length; i++) {
    const char = chars[i]!;
    if (i > start && mayBreak(chars[i - 1]!, char)) breakAt = i;
    const own = letterWidth(char);
    if (width + own > room + TOLERANCE && i > start && char !== ' ') {
      const end = breakAt > start ? breakAt : i;
      lines.push(toLine(chars.slice(start, end).join('').replace(/ +$/, '')));
      start = end;
      breakAt = end;
      width = widthOf(chars, start, i);
    }
    width += own;
  }
  lines.push(toLine(chars.slice(start).join('')));
}

function toLine(text: string): TextLine {
  return { text, width: textWidth(text) };
}

export function textWidth(text: string): number {
  let width = 0;
  for (const char of text) width += letterWidth(char);
  return width;
}

function widthOf(chars: readonly string[], from: number, to: number): number {
  let width = 0;
  for (let i = from; i < to; i++) width += letterWidth(chars[i]!);
  return width;
}

function mayBreak(before: string, after: string): boolean {
  if (after === ' ' || NO_START.has(after) || NO_END.has(before)) return false;
  return before === ' ' || before === '-' || isWide(before) || isWide(after);
}

/** Whether this is a Chinese or similar character, next to which a line can be broken anywhere. */
function isWide(char: string): boolean {
  return char.codePointAt(0)! >= 0x2e80;
}
