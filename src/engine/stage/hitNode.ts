import type { Node2D } from '../ui/Node2D.ts';
import type { Point } from '../ui/Point.ts';

/** The topmost node below `parent` that receives pointer events at this point, which is in the parent's coordinates. */
export function hitNode(parent: Node2D, point: Point): Node2D | null {
  const kids = parent.childrenInDepth;
  for (let i = kids.length - 1; i >= 0; i--) {
    const hit = hitSelf(kids[i]!, point);
    if (hit) return hit;
  }
  return null;
}

function hitSelf(node: Node2D, inParent: Point): Node2D | null {
  if (!node.visible || !node.active || !node.mouseEnabled) return null;
  const point = node.fromParent(inParent);
  if (node.clipsChildren && !node.holds(point.x, point.y)) return null;
  const inner = hitNode(node, { x: point.x + node.scrollX, y: point.y + node.scrollY });
  if (inner) return inner;
  return !node.mouseThrough && node.holds(point.x, point.y) ? node : null;
}
