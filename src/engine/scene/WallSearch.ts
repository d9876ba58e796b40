import type { Vector3 } from 'three';
import { MOST_SHADOWS } from './ShadowPicture.ts';

/** Lines along the light, side by side through the middle of a figure, on which one looks for a wall. */
export const LINES = 12;
const APART = 0.1;
/** How high above its feet: what is lower, a shadow lies over. */
const UP = 1.1;
/** Metres in which nobody sees whether a shadow ends. */
const THIN = 0.06;
const NOWHERE = 1e3;

/** Asks how far along the light a shadow can go. Between two lines it follows a slanting wall, but not one that ends there. */
export const askWalls = /* glsl */ `
uniform float uWalls[${MOST_SHADOWS * LINES}];
float wallOf(int i, float across) {
  float line = clamp(across / ${APART} + ${(LINES - 1) / 2}, 0.0, ${LINES - 1.001});
  int first = i * ${LINES} + int(line);
  float here = uWalls[first];
  float next = uWalls[first + 1];
  return abs(here - next) < 0.3 ? mix(here, next, fract(line)) : fract(line) < 0.5 ? here : next;
}`;

/** Looks for the walls on which a shadow ends, so that it doesn't go on in the next room. */
export class WallSearch {
  /** How far away one is on each line. */
  readonly ends = new Float32Array(LINES);

  begin(): void {
    this.ends.fill(NOWHERE);
  }

  /** Three corners, each by how far along the light, how far up and how far across it lies. */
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
