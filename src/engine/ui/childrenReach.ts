import type { Styled } from './Styled.ts';

/** The right or lower end of the visible children. That's the size of a node for which none is set. */
export function childrenReach(children: readonly Styled[], axis: 'x' | 'y'): number {
  let reach = 0;
  for (const child of children) if (child.visible) reach = Math.max(reach, axis === 'x' ? rightEnd(child) : lowerEnd(child));
  return reach;
}

// Children that are placed relative to their parent's edges need space for themselves and these distances.
function rightEnd(child: Styled): number {
  if (!isNaN(child.centerX) || !isNaN(child.right)) return (child.left || 0) + (child.right || 0) + (isNaN(child.left) || isNaN(child.right) ? child.width * Math.abs(child.scaleX) : 0);
  if (child.rotation !== 0) return child.getBounds().x + child.getBounds().width;
  return child.x + Math.max((child.width - child.pivotX) * child.scaleX, -child.pivotX * child.scaleX);
}

function lowerEnd(child: Styled): number {
  if (!isNaN(child.centerY) || !isNaN(child.bottom)) return (child.top || 0) + (child.bottom || 0) + (isNaN(child.top) || isNaN(child.bottom) ? child.height * Math.abs(child.scaleY) : 0);
  if (child.rotation !== 0) return child.getBounds().y + child.getBounds().height;
  return child.y + Math.max((child.height - child.pivotY) * child.scaleY, -child.pivotY * child.scaleY);
}
