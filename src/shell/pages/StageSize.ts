import { stage } from '../../engine/stage/stage.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';

/** The size that screens are designed for. */
export const StageSize = { width: 1334, height: 750 } as const;

/** The display's width for its height, against the design's: below 1 it's narrower. */
export function relativeWidth(): number {
  return stage.displayWidth / stage.displayHeight / (StageSize.width / StageSize.height);
}

/** Content that a narrow display would cut off gets smaller. */
export function shrinkToFit(content: Node2D | undefined): void {
  const share = relativeWidth();
  if (share < 1) content?.scale(share, share);
}
