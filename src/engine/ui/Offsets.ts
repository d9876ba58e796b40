const NONE = Number.NaN;

/** The distances of a node from its parent's edges or centre. NaN: not set. */
export class Offsets {
  left = NONE;
  right = NONE;
  top = NONE;
  bottom = NONE;
  centerX = NONE;
  centerY = NONE;
  fillsWidth = false;

  get bindsX(): boolean {
    return !(isNaN(this.left) && isNaN(this.right) && isNaN(this.centerX));
  }

  get bindsY(): boolean {
    return !(isNaN(this.top) && isNaN(this.bottom) && isNaN(this.centerY));
  }

  get stretchesX(): boolean {
    return isNaN(this.centerX) && !isNaN(this.left) && !isNaN(this.right);
  }

  get stretchesY(): boolean {
    return isNaN(this.centerY) && !isNaN(this.top) && !isNaN(this.bottom);
  }
}

/**
 * The position of a node's origin on one axis. Around it the node extends from `-pivot` to `size - pivot`, multiplied by
 * the scale, which may be negative.
 */
export function placeOnAxis(parentSize: number, low: number, high: number, center: number, size: number, pivot: number, scale: number): number {
  if (!isNaN(center)) return parentSize / 2 + center - (size / 2 - pivot) * scale;
  const start = -pivot * scale;
  const end = (size - pivot) * scale;
  return isNaN(low) ? parentSize - high - Math.max(start, end) : low - Math.min(start, end);
}
