import type { Label } from '../../engine/ui/Label.ts';

/** Smaller than this it goes into two lines first. */
const SMALL = 0.8;

/** Writes a name so that it stays inside its label, `points` high at most. */
export function fitText(label: Label, text: string, points: number): void {
  label.fontSize = points;
  label.text = text;
  const share = () => (label.width - 2 * label.stroke) / label.textWidth;
  if (share() < SMALL) label.text = inTwoLines(text);
  label.fontSize = Math.floor(points * Math.min(1, share()));
}

/** Between two names, or else before the count. */
function inTwoLines(text: string): string {
  return text.includes(' ') ? text.replace(/ (?=[^ ]*$)/, '\n') : text.replace('×', '\n×');
}
