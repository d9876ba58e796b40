import type { PieImage } from '../../engine/ui/PieImage.ts';

/** Rings start on the left, in degrees. */
const NINE = 180;

/** The ring's look for each range of health. A line applies from its share of health upwards. */
const RINGS = [
  [0.75, 'gameiii/game_head_xue.png'],
  [0.3, 'gameiii/game_head_huang.png'],
  [0, 'gameiii/game_head_xue_hong.png'],
] as const;

/** Shows a hider's share of health as a ring around its head. */
export function drawHealth(ring: PieImage, share: number): void {
  ring.visible = share > 0;
  if (share <= 0) return;
  ring.skin = RINGS.find(([from]) => share >= from)![1];
  ring.cut(NINE, NINE + Math.round(share * 360));
}
