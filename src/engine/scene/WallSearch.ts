import type { Vector2, Vector3 } from 'three';

/** How far to both sides of a figure's middle one looks for a wall, and how high above its feet: what is lower, a shadow lies over. */
const ASIDE = 0.3;
const UP = 1.1;
/** Metres in which nobody sees whether a shadow ends. */
const THIN = 0.06;

/** Looks for the wall on which a shadow ends, so that it doesn't go on in the next room. */
export class WallSearch {
  private readonly met = [Infinity, Infinity];

  begin(): void {
    this.met.fill(Infinity);
  }

  /** Three corners, each by how far along the light, how far up and how far across it lies. */
  see(a: Vector3, b: Vector3, c: Vector3): void {
    for (const [i, side] of [-1, 1].entries()) {
      const [shareA, shareB, shareC] = [cross(b, c, side), cross(c, a, side), cross(a, b, side)];
      const whole = shareA + shareB + shareC;
      if (whole === 0 || shareA / whole < 0 || shareB / whole < 0 || shareC / whole < 0) continue;
      const along = (a.x * shareA + b.x * shareB + c.x * shareC) / whole;
      if (along > 0) this.met[i] = Math.min(this.met[i]!, along);
    }
  }

  /** How far away the wall is, and how much farther for each metre across. */
  end(out: Vector2): void {
    const [left, right] = this.met as [number, number];
    if (left + right === Infinity) out.set(1e3, 0);
    else out.set((left + right) / 2 + THIN, (right - left) / 2 / ASIDE);
  }
}

const cross = (a: Vector3, b: Vector3, side: number) => (a.z - side * ASIDE) * (b.y - UP) - (b.z - side * ASIDE) * (a.y - UP);
