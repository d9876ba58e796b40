import { stage } from '../../engine/stage/stage.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';

/** The size that screens are designed for. */
export const StageSize = { width: 1334, height: 750 } as const;

/** The aspect ratio of the display, relative to the design's. Below 1 the display is narrower. */
export function relativeWidth(): number {
  return stage.displayWidth / stage.displayHeight / (StageSize.width / StageSize.height);
}

/** Scales content down on displays that would cut it off. */
export function shrinkToFit(content: Node2D | undefined): void {
  const share = relativeWidth();
  if (share < 1) content?.scale(share, share);
}
