import { DESIGN_HEIGHT, DESIGN_WIDTH, stage } from '../../engine/stage/stage.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';

/** The size that screens are designed for. */
export const StageSize = { width: DESIGN_WIDTH, height: DESIGN_HEIGHT } as const;
/** The stage's width at 4 : 3. */
const TABLET_WIDTH = 1000;

/** The stage's width, relative to the design's. Below 1 the display is narrower. */
export function relativeWidth(): number {
  return stage.width / StageSize.width;
}

/**
 * The scale at which content of the design's width fits on the display: below 1 if the display is narrower, otherwise 1.
 * It's also 1 at 16 : 9. The design is less than a pixel wider, and scaling it would leave dark lines at top and bottom.
 */
export function fittingScale(): number {
  return stage.width > StageSize.width - 1 ? 1 : relativeWidth();
}

/** The scale at which figures in the lobby fit on the display: below 1 if it's narrower than 4 : 3, otherwise 1. */
export function figureScale(): number {
  return Math.min(1, stage.width / TABLET_WIDTH);
}

/** Scales content down on displays that would cut it off. */
export function shrinkToFit(content: Node2D | undefined): void {
  content?.scale(fittingScale());
}
