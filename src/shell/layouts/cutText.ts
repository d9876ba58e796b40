import type { Label } from '../../engine/ui/Label.ts';

/** Writes a long name smaller, and only its beginning where it would be smaller than `least` points. */
export function cutText(label: Label, text: string, points: number, least: number): void {
  label.fontSize = points;
  label.text = text;
  label.fontSize = Math.max(least, Math.floor(points * Math.min(1, label.width / label.textWidth)));
  for (let { length } = text; length > 1 && label.textWidth > label.width; length--) label.text = `${text.slice(0, length - 1)}…`;
}
