import { Box2, Vector2, type Vector3 } from 'three';
import { Vector3 as Place } from '../math/Vector3.ts';
import type { Node3D } from './Node3D.ts';

/** Limits the length of a shadow, in metres per metre of the figure's height. */
const LONGEST = 1.15;
const DARKEST = 0.7;
/** The width of the shadow's soft edge at the ground, in metres. */
const RIM = 0.03;
/** The soft edge gets wider by this for each metre above the ground. */
const RIM_A_METRE = 0.1;
/** The maximum number of corners of an outline. */
const MOST = 6;
/** The dark spot directly under a figure, which doesn't depend on the light. */
const SPOT = { dark: 0.95, half: 0.85, corners: 10, height: 0.3 } as const;

/** A point of the shadow: along the light, across it, and the height above the feet of what casts it. */
type Spot = readonly [along: number, across: number, height: number];

/** The radius of the dark spot around the feet: about half a metre for a hider, 70 cm for a monster. `size` is half the figure's size. */
export const footRadius = (size: number) => 0.25 + 0.26 * size;

/** The shadow of one figure, as it would be on flat ground. */
export class FigureShadow {
  readonly feet = new Place();
  /** The light's direction along the ground. */
  readonly way = new Vector2(1, 0);
  /** How far the light moves horizontally per metre of height. */
  long = 0;
  /** Three corners for each triangle, with four numbers each: along, across, height, darkness. */
  readonly corners: number[] = [];
  readonly bounds = new Box2();

  /** Calculates the shadow. `light` is the light on the figure from +x −x +y −y +z −z; `size` is half the figure's size. */
  take(feet: Vector3, bones: readonly Node3D[], shapes: readonly (Float32Array | null)[], size: number, light: readonly Vector3[], alpha: number): void {
    this.corners.length = 0;
    this.bounds.makeEmpty();
    this.feet.copy(feet);
    this.laySpot(footRadius(size), SPOT.dark * alpha);
    const [east, west, above, , south, north] = light.map(({ x, y, z }) => x + y + z) as [number, number, number, number, number, number];
    const across = Math.hypot(east - west, south - north);
    this.long = Math.min(LONGEST, across / (0.4 * above + 1e-4));
    if (across < 1e-4) return;
    this.way.set(west - east, north - south).divideScalar(across);
    const dark = DARKEST * alpha * Math.min(1, 0.42 + across / (above + across));
    bones.forEach((bone, i) => {
      const shape = shapes[i];
      if (shape) this.lay(around(this.spotsOf(bone, shape)), dark);
    });
  }

  private spotsOf({ transform }: Node3D, shape: Float32Array): Spot[] {
    transform.refresh();
    const m = transform.matrixWorld.elements;
    const { feet, way, long } = this;
    const spots: Spot[] = [];
    for (let k = 0; k < shape.length; k += 3) {
      const [x, y, z] = [shape[k]!, shape[k + 1]!, shape[k + 2]!];
      const east = m[0] * x + m[4] * y + m[8] * z + m[12] - feet.x;
      const up = Math.max(0, m[1] * x + m[5] * y + m[9] * z + m[13] - feet.y);
      const south = m[2] * x + m[6] * y + m[10] * z + m[14] - feet.z;
      spots.push([east * way.x + south * way.y + long * up, south * way.x - east * way.y, up]);
    }
    return spots;
  }

  private lay(outline: readonly Spot[], dark: number): void {
    const count = outline.length;
    const middle = [0, 1].map(k => outline.reduce((sum, spot) => sum + spot[k]!, 0) / count);
    const rim = outline.map(([along, across, height]): Spot => {
      const far = Math.hypot(along - middle[0]!, across - middle[1]!) || 1;
      const out = (RIM + RIM_A_METRE * height) / far;
      return [along + (along - middle[0]!) * out, across + (across - middle[1]!) * out, height];
    });
    for (let i = 1; i < count - 1; i++) for (const spot of [outline[0]!, outline[i]!, outline[i + 1]!]) this.put(spot, dark);
    this.layRing(outline, dark, rim, 0);
  }

  private laySpot(radius: number, dark: number): void {
    const ring = (share: number) =>
      Array.from({ length: SPOT.corners }, (_, i): Spot => {
        const turn = (i / SPOT.corners) * 2 * Math.PI;
        return [Math.cos(turn) * radius * share, Math.sin(turn) * radius * share, SPOT.height];
      });
    const half = ring(0.4);
    this.layRing(half.map((): Spot => [0, 0, SPOT.height]), dark, half, dark * SPOT.half);
    this.layRing(half, dark * SPOT.half, ring(1), 0);
  }

  private layRing(inner: readonly Spot[], dark: number, outer: readonly Spot[], less: number): void {
    for (let i = 0; i < inner.length; i++) {
      const next = (i + 1) % inner.length;
      this.put(inner[i]!, dark);
      this.put(outer[i]!, less);
      this.put(outer[next]!, less);
      this.put(inner[i]!, dark);
      this.put(outer[next]!, less);
      this.put(inner[next]!, dark);
    }
  }

  private put([along, across, height]: Spot, dark: number): void {
    this.corners.push(along, across, height, dark);
    this.bounds.expandByPoint(corner.set(along, across));
  }
}

const corner = new Vector2();

/** The convex hull of some points, with a limited number of corners. */
function around(spots: Spot[]): Spot[] {
  spots.sort((a, b) => a[0] - b[0] || a[1] - b[1]);
  const half = (row: readonly Spot[]) => {
    const kept: Spot[] = [];
    for (const spot of row) {
      while (kept.length > 1 && turn(kept[kept.length - 2]!, kept[kept.length - 1]!, spot) <= 1e-5) kept.pop();
      kept.push(spot);
    }
    kept.pop();
    return kept;
  };
  const outline = [...half(spots), ...half([...spots].reverse())];
  while (outline.length > MOST) outline.splice(flattest(outline), 1);
  return outline;
}

/** The corner whose removal changes the outline least. */
function flattest(outline: readonly Spot[]): number {
  const count = outline.length;
  const sizes = outline.map((spot, i) => turn(outline[(i + count - 1) % count]!, spot, outline[(i + 1) % count]!));
  return sizes.indexOf(Math.min(...sizes));
}

const turn = (a: Spot, b: Spot, c: Spot) => (b[0] - a[0]) * (c[1] - a[1]) - (b[1] - a[1]) * (c[0] - a[0]);
