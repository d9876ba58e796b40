import type { Label } from '../ui/Label.ts';

/** Distance from the top of a line to its baseline, as a share of the font size. */
const BASELINE = 0.98;
/** How far letters can extend beyond their own width, as a share of the font size. */
const OVERHANG = 0.25;

export interface PlacedLine {
  text: string;
  x: number;
  baseline: number;
  width: number;
}

/** The lines of a label with their positions, and the area that is needed to draw them. */
export interface PlacedText {
  lines: readonly PlacedLine[];
  left: number;
  right: number;
  top: number;
  bottom: number;
}

export function placeText(label: Label): PlacedText {
  const { width, height, fontSize, clipsText } = label;
  const [top, right, bottom, left] = label.paddings as [number, number, number, number];
  const spareHeight = height - top - bottom - label.textHeight;
  const share = label.valign === 'middle' ? 0.5 : label.valign === 'bottom' ? 1 : 0;
  // A text that is too long always starts with its first line, whatever its alignment.
  const firstLine = top + share * (clipsText ? Math.max(0, spareHeight) : spareHeight) - label.scrollY;
  const pitch = label.lineHeight + label.leading;
  const lines = label.lines.map(({ text, width: share }, i) => {
    const lineWidth = share * fontSize;
    const spare = width - left - right - lineWidth;
    const x = left + (label.align === 'center' ? spare / 2 : label.align === 'right' ? spare : 0);
    return { text, x, baseline: firstLine + i * pitch + BASELINE * fontSize, width: lineWidth };
  });
  const overhang = fontSize * OVERHANG + label.stroke;
  const area = {
    left: Math.min(...lines.map(line => line.x)) - overhang,
    right: Math.max(...lines.map(line => line.x + line.width)) + overhang,
    top: firstLine - overhang,
    bottom: firstLine + label.textHeight + overhang,
  };
  if (!clipsText) return { lines, ...area };
  return { lines, left: Math.max(0, area.left), right: Math.min(width, area.right), top: Math.max(0, area.top), bottom: Math.min(height, area.bottom) };
}
