import { Color as Linear } from 'three';
import { Color } from '../math/Color.ts';

const linear = new Linear();

/** Converts a colour from a record to linear values. `#rrggbb` is sRGB, `[r, g, b]` is already linear. */
export function readColor(color: string | readonly [number, number, number] = [1, 1, 1], alpha = 1): Color {
  if (typeof color !== 'string') return new Color(...color, alpha);
  linear.set(color);
  return new Color(linear.r, linear.g, linear.b, alpha);
}
