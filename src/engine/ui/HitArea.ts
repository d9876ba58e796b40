import type { Rectangle } from './Point.ts';

/** Where a node takes pointers, in its own coordinates: inside `hit`, outside `unhit`. It goes before the node's box. */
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
