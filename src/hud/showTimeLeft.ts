import type { Label } from '../engine/ui/Label.ts';
import type { PieImage } from '../engine/ui/PieImage.ts';

const NOON = -90;

/** Shows how much of a time is left: as a dark disc that disappears clockwise, and in seconds. */
export function showTimeLeft({ skillMask, time_txt }: { skillMask: PieImage; time_txt: Label }, leftMs: number, wholeMs: number): void {
  // Rounded, because a value that doesn't change needs no redraw.
  skillMask.cut(NOON + Math.round((1 - leftMs / wholeMs) * 360), NOON + 360);
  time_txt.text = `${(leftMs / 1000).toFixed(1)}s`;
}
