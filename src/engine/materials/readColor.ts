import { Color as Linear } from 'three';
import { Color } from '../math/Color.ts';

const linear = new Linear();

/** Records write what is seen as `#rrggbb`, and lights as `[r, g, b]`; materials count in light. */
export function readColor(color: string | readonly [number, number, number] = [1, 1, 1], alpha = 1): Color {
  if (typeof color !== 'string') return new Color(...color, alpha);
  linear.set(color);
  return new Color(linear.r, linear.g, linear.b, alpha);
}
