import type { Label } from '../../engine/ui/Label.ts';

/** If the text must shrink below this share of its size, it's broken into two lines first. */
const SMALL = 0.8;

/** Fits a name into its label, with a font size of at most `points`. */
export function fitText(label: Label, text: string, points: number): void {
  label.fontSize = points;
  label.text = text;
  const share = () => (label.width - 2 * label.stroke) / label.textWidth;
  if (share() < SMALL) label.text = inTwoLines(text);
  label.fontSize = Math.floor(points * Math.min(1, share()));
}

/** Breaks the text at its last space, or else before the count. */
function inTwoLines(text: string): string {
  return text.includes(' ') ? text.replace(/ (?=[^ ]*$)/, '\n') : text.replace('×', '\n×');
}
