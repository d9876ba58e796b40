import type { Node2D } from '../../engine/ui/Node2D.ts';
import { platform } from '../../shell/platform/platform.ts';

/** Moves rewards and buttons up on hosts that show an advertisement along the lower edge. */
export function makeRoomForBanner(rewards: Node2D, ...buttons: Node2D[]): void {
  const { isWechat, isOppo } = platform();
  if (isWechat) rewards.centerY = -100;
  if (!isOppo) return;
  rewards.centerY = -67;
  for (const button of buttons) button.bottom = 207;
}
