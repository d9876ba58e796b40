import type { Label } from '../../engine/ui/Label.ts';

/** Reduces the font size of a long name down to `least` points. If it's still too long, cuts it off. */
export function cutText(label: Label, text: string, points: number, least: number): void {
  label.fontSize = points;
  label.text = text;
  label.fontSize = Math.max(least, Math.floor(points * Math.min(1, label.width / label.textWidth)));
  for (let { length } = text; length > 1 && label.textWidth > label.width; length--) label.text = `${text.slice(0, length - 1)}…`;
}
