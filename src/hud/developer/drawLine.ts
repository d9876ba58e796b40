import type { Node2D } from '../../engine/ui/Node2D.ts';

/**
 * Draws a line from a point of the HUD to a point of the stage, with a mark at its end. On narrow screens the HUD is smaller
 * than the stage.
 */
export function drawLine(line: Node2D, mark: Node2D, [x1, y1, x2, y2]: readonly [number, number, number, number], colour: string, width = 2): void {
  const end = line.globalToLocal({ x: x2, y: y2 });
  line.graphics.clear().drawLine(x1, y1, end.x, end.y, colour, width);
  mark.pos(end.x, end.y);
}
