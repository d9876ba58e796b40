import type { Node2D } from '../../engine/ui/Node2D.ts';
import { platform } from '../../shell/platform/platform.ts';

/** The heading's smallest distance from the upper edge. In the popup this is the edge of the screen. */
const MARGIN = 22;

/** Moves rewards, their heading and the buttons up on hosts that show an advertisement along the lower edge. */
export function makeRoomForBanner(rewards: Node2D, heading: Node2D, ...buttons: Node2D[]): void {
  const { isWechat, isOppo } = platform();
  if (!isWechat && !isOppo) return;
  const rise = isWechat ? 100 : 67;
  rewards.centerY = -rise;
  heading.y = Math.max(MARGIN, heading.y - rise);
  for (const button of buttons) button.bottom = 207;
}
