import type { Vector3 } from 'three';
import { MOST_SHADOWS } from './ShadowPicture.ts';

/** The number of parallel lines along the light on which walls are searched. */
export const LINES = 12;
/** The distance between two of these lines, in metres. */
const APART = 0.1;
/** The height above the feet at which walls are searched. Shadows continue over lower things. */
const UP = 1.1;
/** A tolerance in metres, too small to be seen. */
const THIN = 0.06;
const NOWHERE = 1e3;

/**
 * For shaders: how far a shadow reaches along the light. Interpolates between two lines for a slanting wall, but not at
 * the end of a wall.
 */
export const askWalls = /* glsl */ `
uniform float uWalls[${MOST_SHADOWS * LINES}];
float wallOf(int i, float across) {
  float line = clamp(across / ${APART} + ${(LINES - 1) / 2}, 0.0, ${LINES - 1.001});
  int first = i * ${LINES} + int(line);
  float here = uWalls[first];
  float next = uWalls[first + 1];
  return abs(here - next) < 0.3 ? mix(here, next, fract(line)) : fract(line) < 0.5 ? here : next;
}`;

/** Finds the walls where a shadow ends, so that it doesn't continue in the next room. */
export class WallSearch {
  /** The distance to the nearest wall on each line. */
  readonly ends = new Float32Array(LINES);

  begin(): void {
    this.ends.fill(NOWHERE);
  }

  /** Adds a triangle of a wall. Each corner is given as (along the light, up, across it). */
  see(a: Vector3, b: Vector3, c: Vector3): void {
    if (Math.min(a.y, b.y, c.y) > UP || Math.max(a.y, b.y, c.y) < UP) return;
    for (let line = 0; line < LINES; line++) {
      const across = (line - (LINES - 1) / 2) * APART;
      const [shareA, shareB, shareC] = [cross(b, c, across), cross(c, a, across), cross(a, b, across)];
      const whole = shareA + shareB + shareC;
      if (whole === 0 || shareA / whole < 0 || shareB / whole < 0 || shareC / whole < 0) continue;
      const along = (a.x * shareA + b.x * shareB + c.x * shareC) / whole;
      if (along > 0) this.ends[line] = Math.min(this.ends[line]!, along + THIN);
    }
  }
}

const cross = (a: Vector3, b: Vector3, across: number) => (a.z - across) * (b.y - UP) - (b.z - across) * (a.y - UP);
