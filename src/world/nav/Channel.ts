import { Vector3 } from '../../engine/math/Vector3.ts';

/** An opening between two triangles of the channel. `left` is on the left for a figure that passes through. */
export interface Portal {
  left: Vector3;
  right: Vector3;
}

/** Squared distance below which two points count as the same. */
const SAME = 0.00001;
/** `triarea2` of three points on one line, with rounding errors. */
const STRAIGHT = 1e-9;

/** Twice the signed area of a triangle on the ground. The sign tells on which side of the line a–b the point c lies. */
function triarea2(a: Vector3, b: Vector3, c: Vector3): number {
  return (c.x - a.x) * (b.z - a.z) - (b.x - a.x) * (c.z - a.z);
}

export const isSame = (a: Vector3, b: Vector3) => a.distanceToSquared(b) < SAME;

/** A row of portals. Pulling a string tight through them gives the shortest path (the funnel algorithm). */
export class Channel {
  /** Reused between searches, so it may be longer than `length`. */
  private readonly portals: Portal[] = [];
  length = 0;
  /** The corners of the last path. They are the portals' own points, so copy them to keep them. */
  readonly path: Vector3[] = [];

  clear(): void {
    this.length = 0;
  }

  /** Adds a portal. With one point it has no width, as at the start and the goal. */
  push(left: Vector3, right = left): void {
    const portal = (this.portals[this.length++] ??= { left: new Vector3(), right: new Vector3() });
    portal.left.copy(left);
    portal.right.copy(right);
  }

  at(index: number): Portal {
    return this.portals[index]!;
  }

  /** The shortest path from the first point to the last through all portals. */
  stringPull(): readonly Vector3[] {
    const { path } = this;
    let apex = this.at(0).left;
    let { left, right } = this.at(0);
    let leftAt = 0;
    let rightAt = 0;
    path.length = 0;
    path.push(apex);
    for (let i = this.firstAhead(); i < this.length; i++) {
      const portal = this.at(i);
      if (triarea2(apex, right, portal.right) <= 0) {
        if (isSame(apex, right) || triarea2(apex, left, portal.right) > 0) {
          right = portal.right;
          rightAt = i;
        } else {
          // The right side has crossed the left one: the path bends at this corner.
          this.bend(left);
          apex = right = left;
          i = rightAt = leftAt;
          continue;
        }
      }
      if (triarea2(apex, left, portal.left) >= 0) {
        if (isSame(apex, left) || triarea2(apex, right, portal.left) < 0) {
          left = portal.left;
          leftAt = i;
        } else {
          this.bend(right);
          apex = left = right;
          i = leftAt = rightAt;
        }
      }
    }
    this.bend(this.at(this.length - 1).left);
    return path;
  }

  /** The first portal that the start doesn't stand on. From within a portal, the string would first go back to one of its ends. */
  private firstAhead(): number {
    let i = 1;
    while (i < this.length - 1 && Math.abs(triarea2(this.at(i).left, this.at(i).right, this.at(0).left)) < STRAIGHT) i++;
    return i;
  }

  /** Skips a repeated corner: several portals may share one. */
  private bend(corner: Vector3): void {
    if (!isSame(this.path.at(-1)!, corner)) this.path.push(corner);
  }
}
