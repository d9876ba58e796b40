import { Vector3 } from '../../engine/math/Vector3.ts';

/** A door of the channel: whoever goes through has `left` on the left. */
export interface Portal {
  left: Vector3;
  right: Vector3;
}

/** Squared: points nearer than this are one. */
const SAME = 0.00001;

/** Twice the area of a triangle on the ground; its sign tells on which side of a–b the point c lies. */
function triarea2(a: Vector3, b: Vector3, c: Vector3): number {
  return (c.x - a.x) * (b.z - a.z) - (b.x - a.x) * (c.z - a.z);
}

const isSame = (a: Vector3, b: Vector3) => a.distanceToSquared(b) < SAME;

/** Doors one after another, through which a string is pulled tight. */
export class Channel {
  /** More than `length` may lie here: portals are used again. */
  private readonly portals: Portal[] = [];
  length = 0;
  /** The string's corners after the last pull. They are the portals' own points. */
  readonly path: Vector3[] = [];

  clear(): void {
    this.length = 0;
  }

  /** A single point is a door of no width. */
  push(left: Vector3, right = left): void {
    const portal = (this.portals[this.length++] ??= { left: new Vector3(), right: new Vector3() });
    portal.left.copy(left);
    portal.right.copy(right);
  }

  at(index: number): Portal {
    return this.portals[index]!;
  }

  /** From the first point to the last, round as few corners as there are. */
  stringPull(): readonly Vector3[] {
    const { path } = this;
    let apex = this.at(0).left;
    let { left, right } = this.at(0);
    let leftAt = 0;
    let rightAt = 0;
    path.length = 0;
    path.push(apex);
    for (let i = 1; i < this.length; i++) {
      const portal = this.at(i);
      if (triarea2(apex, right, portal.right) <= 0) {
        if (isSame(apex, right) || triarea2(apex, left, portal.right) > 0) {
          right = portal.right;
          rightAt = i;
        } else {
          // The right end has crossed over the left one: the string bends there.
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

  /** Several doors may end in one corner. */
  private bend(corner: Vector3): void {
    if (!isSame(this.path.at(-1)!, corner)) this.path.push(corner);
  }
}
