import { Box3, Plane, Vector3 } from 'three';
import type { FigureShadow } from './FigureShadow.ts';
import { WallSearch } from './WallSearch.ts';

/** How far below the feet a shadow can fall, in metres. That includes stairs, but not the floor under a gallery. */
const BELOW = 2;
/** How far above the feet a shadow can fall, in metres. */
const ABOVE = 2.5;
/** Surfaces that lean more than this count as ground, not as a wall. */
const STEEP = 0.3;

/** Finds the parts of the surrounding surfaces that a figure's shadow can fall on. */
export class ShadowFall {
  readonly wall = new WallSearch();
  /** The box that contains all of these parts. */
  readonly space = new Box3();
  private readonly light = new Vector3();
  private readonly feet = new Vector3();
  /** The shadow can only fall on what is in front of all four planes. */
  private readonly sides = [new Plane(), new Plane(), new Plane(), new Plane()] as const;

  of({ feet, way, long, bounds: { min, max } }: FigureShadow): this {
    this.feet.copy(feet);
    this.light.set(way.x * long, -1, way.y * long);
    this.wall.begin();
    const [left, right, near, far] = this.sides;
    // A position along the light is measured where the ray through it reaches the height of the feet.
    near.normal.set(way.x, long, way.y);
    right.normal.set(-way.y, 0, way.x);
    far.normal.copy(near.normal).negate();
    left.normal.copy(right.normal).negate();
    [near.constant, far.constant, right.constant, left.constant] = [-min.x, max.x, -min.y, max.y];
    for (const side of this.sides) side.constant -= side.normal.dot(feet);
    this.space.makeEmpty();
    for (const along of [min.x, max.x, max.x + long * BELOW]) {
      for (const across of [min.y, max.y]) this.space.expandByPoint(spot.set(along * way.x - across * way.y, 0, along * way.y + across * way.x).add(feet));
    }
    this.space.min.y = feet.y - BELOW;
    this.space.max.y = feet.y + ABOVE;
    return this;
  }

  /** The part of a triangle that the shadow can fall on, as triangles. */
  on(a: Vector3, b: Vector3, c: Vector3): readonly Vector3[] {
    facing.crossVectors(edge.subVectors(b, a), spot.subVectors(c, a));
    if (facing.dot(this.light) >= 0) return NOTHING;
    if (Math.abs(facing.y) < STEEP * facing.length()) this.wall.see(this.seen(a, 0), this.seen(b, 1), this.seen(c, 2));
    let kept: Vector3[] = [a, b, c];
    for (const side of this.sides) kept = before(side, kept);
    return kept.flatMap((corner, i) => (i > 1 ? [kept[0]!, kept[i - 1]!, corner] : []));
  }

  /** The position relative to the feet: along the light, up, and across it. */
  private seen(place: Vector3, i: number): Vector3 {
    const { x, z } = this.sides[1].normal;
    spot.subVectors(place, this.feet);
    return told[i]!.set(spot.x * z - spot.z * x, spot.y, spot.x * x + spot.z * z);
  }
}

const NOTHING: readonly Vector3[] = [];
const spot = new Vector3();
const edge = new Vector3();
const facing = new Vector3();
const told = [new Vector3(), new Vector3(), new Vector3()];

/** Clips a polygon at a plane, and returns the part in front of it. */
function before(plane: Plane, corners: Vector3[]): Vector3[] {
  const far = corners.map(corner => plane.distanceToPoint(corner));
  if (far.every(distance => distance >= 0)) return corners;
  if (far.every(distance => distance < 0)) return [];
  return corners.flatMap((corner, i) => {
    const next = (i + 1) % corners.length;
    const [here, there] = [far[i]!, far[next]!];
    const kept = here >= 0 ? [corner] : [];
    return here < 0 === there < 0 ? kept : [...kept, corner.clone().lerp(corners[next]!, here / (here - there))];
  });
}
