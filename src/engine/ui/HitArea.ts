import type { Rectangle } from './Point.ts';

/**
 * The area in which a node receives pointer events, in its own coordinates: inside `hit` and outside `unhit`. It replaces
 * the node's rectangle.
 */
export class HitArea {
  constructor(
    readonly hit: readonly Rectangle[],
    readonly unhit: readonly Rectangle[] = [],
  ) {}

  contains(x: number, y: number): boolean {
    return this.hit.some(each => holds(each, x, y)) && !this.unhit.some(each => holds(each, x, y));
  }
}

function holds(area: Rectangle, x: number, y: number): boolean {
  return x >= area.x && y >= area.y && x < area.x + area.width && y < area.y + area.height;
}
