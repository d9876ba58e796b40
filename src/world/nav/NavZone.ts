import { Vector3 } from '../../engine/math/Vector3.ts';
import type { NavGeometry } from './NavGeometry.ts';
import { TriangleGrid } from './TriangleGrid.ts';

/**
 * Greatest height above or below a triangle at which a point still counts as standing on it. Hide points are marked a
 * metre above the floor.
 */
const REACH = 1.5;
/** Tolerance that makes a point on an edge stand on both triangles. */
const EDGE = 1e-9;
/** Figures can stand this far beyond the floor's border. In metres. */
const BESIDE = 0.5;

const onSide = new Vector3();
const along = new Vector3();

/**
 * The walkable floor of a map: triangles with links to their neighbours. A side has the number triangle × 3 + 0, 1 or 2.
 * The data is in flat arrays, because searches read thousands of values per frame.
 */
export class NavZone {
  /** x, y, z of each corner. */
  readonly vertices: Float64Array;
  /** Three corners per triangle. A side begins at the corner that is on the left for a figure that leaves the triangle through it. */
  readonly corners: Int32Array;
  readonly centroids: Float64Array;
  /** x, y, z of the middle of each side. */
  readonly middles: Float64Array;
  /** The triangle behind each side; −1: none. */
  readonly neighbours: Int32Array;
  /** The group of each triangle. Triangles are in the same group if a way connects them. */
  readonly groups: Int32Array;
  groupCount = 0;
  private readonly grid = new TriangleGrid();

  constructor(geometry: NavGeometry) {
    geometry.mergeVertices();
    const { vertices, faces } = geometry;
    this.vertices = Float64Array.from(vertices.flatMap(({ x, y, z }) => [x, y, z]));
    this.corners = Int32Array.from(faces.flatMap(({ a, b, c }) => (this.isClockwise(a, b, c) ? [a, b, c] : [a, c, b])));
    this.centroids = new Float64Array(faces.length * 3);
    this.middles = new Float64Array(faces.length * 9);
    this.measure();
    this.neighbours = new Int32Array(faces.length * 3).fill(-1);
    this.groups = new Int32Array(faces.length).fill(-1);
    this.join();
    for (let i = 0; i < faces.length; i++) this.enter(i);
    for (let i = 0; i < this.count; i++) if (this.groups[i] === -1) this.fill(i, this.groupCount++);
  }

  get count(): number {
    return this.groups.length;
  }

  /** The next side of the same triangle. It begins where this one ends. */
  next(side: number): number {
    return side % 3 === 2 ? side - 2 : side + 1;
  }

  /** The squared distance from a point to the middle of a triangle. */
  distanceTo(triangle: number, point: Vector3): number {
    const { centroids } = this;
    const i = triangle * 3;
    return (centroids[i]! - point.x) ** 2 + (centroids[i + 1]! - point.y) ** 2 + (centroids[i + 2]! - point.z) ** 2;
  }

  /** The triangle in this group on which a point stands. If there are several, the one with the nearest middle; −1: none. */
  triangleAt(point: Vector3, group: number): number {
    let found = -1;
    let nearest = Infinity;
    for (const triangle of this.grid.under(point)) {
      if (this.groups[triangle] !== group || !this.holds(triangle, point)) continue;
      const distance = this.distanceTo(triangle, point);
      if (distance >= nearest) continue;
      nearest = distance;
      found = triangle;
    }
    return found;
  }

  /** Moves a point onto the border of this group's floor if it lies a little beyond it. */
  pullOntoFloor(point: Vector3, group: number): void {
    if (this.triangleAt(point, group) >= 0) return;
    const { x, y, z } = point;
    let nearest = BESIDE ** 2;
    for (let side = 0; side < this.neighbours.length; side++) {
      if (this.neighbours[side]! >= 0 || this.groups[Math.floor(side / 3)] !== group) continue;
      this.closestOnSide(side, x, z);
      const distance = (onSide.x - x) ** 2 + (onSide.z - z) ** 2;
      if (distance < nearest && Math.abs(onSide.y - y) <= REACH) {
        nearest = distance;
        point.copy(onSide);
      }
    }
  }

  /** The triangle with the nearest middle, in one group or in all. −1 if none is closer than `reach`, a squared distance. */
  nearestTo(point: Vector3, reach: number, group = -1): number {
    let found = -1;
    let nearest = reach;
    for (let i = 0; i < this.count; i++) {
      if (group >= 0 && this.groups[i] !== group) continue;
      const distance = this.distanceTo(i, point);
      if (distance >= nearest) continue;
      nearest = distance;
      found = i;
    }
    return found;
  }

  /** Whether the point is over the triangle, seen from above, and on the same storey. */
  private holds(triangle: number, { x, y, z }: Vector3): boolean {
    const { vertices: v, corners } = this;
    const a = corners[triangle * 3]! * 3;
    const b = corners[triangle * 3 + 1]! * 3;
    const c = corners[triangle * 3 + 2]! * 3;
    const ax = v[a]! - x;
    const az = v[a + 2]! - z;
    const bx = v[b]! - x;
    const bz = v[b + 2]! - z;
    const cx = v[c]! - x;
    const cz = v[c + 2]! - z;
    // Each is twice the area of the triangle between the point and one side.
    const atA = bx * cz - bz * cx;
    const atB = cx * az - cz * ax;
    const atC = ax * bz - az * bx;
    if (atA > EDGE || atB > EDGE || atC > EDGE) return false;
    const height = (atA * v[a + 1]! + atB * v[b + 1]! + atC * v[c + 1]!) / (atA + atB + atC);
    return Math.abs(height - y) <= REACH;
  }

  /** Sets `onSide` to the point of a side that is closest to x, z, seen from above. */
  private closestOnSide(side: number, x: number, z: number): void {
    const { vertices, corners } = this;
    onSide.fromArray(vertices, corners[side]! * 3);
    along.fromArray(vertices, corners[this.next(side)]! * 3).sub(onSide);
    const share = ((x - onSide.x) * along.x + (z - onSide.z) * along.z) / (along.x ** 2 + along.z ** 2);
    onSide.addScaledVector(along, Math.min(1, Math.max(0, share)));
  }

  private isClockwise(a: number, b: number, c: number): boolean {
    const { vertices: v } = this;
    const area = (v[b * 3]! - v[a * 3]!) * (v[c * 3 + 2]! - v[a * 3 + 2]!) - (v[b * 3 + 2]! - v[a * 3 + 2]!) * (v[c * 3]! - v[a * 3]!);
    return area < 0;
  }

  private measure(): void {
    const { vertices, corners, centroids, middles } = this;
    for (let side = 0; side < corners.length; side++) {
      const triangle = Math.floor(side / 3);
      for (let axis = 0; axis < 3; axis++) {
        const from = vertices[corners[side]! * 3 + axis]!;
        const to = vertices[corners[this.next(side)]! * 3 + axis]!;
        middles[side * 3 + axis] = (from + to) / 2;
        centroids[triangle * 3 + axis]! += from / 3;
      }
    }
  }

  private enter(triangle: number): void {
    const { vertices, corners } = this;
    const at = (corner: number, axis: number) => vertices[corners[triangle * 3 + corner]! * 3 + axis]!;
    const xs = [at(0, 0), at(1, 0), at(2, 0)];
    const zs = [at(0, 2), at(1, 2), at(2, 2)];
    this.grid.add(triangle, Math.min(...xs), Math.min(...zs), Math.max(...xs), Math.max(...zs));
  }

  /** Links triangles that share a side. */
  private join(): void {
    const open = new Map<number, number>();
    const { corners, neighbours } = this;
    for (let side = 0; side < corners.length; side++) {
      const from = corners[side]!;
      const to = corners[this.next(side)]!;
      const key = Math.min(from, to) * this.vertices.length + Math.max(from, to);
      const other = open.get(key);
      if (other === undefined) {
        open.set(key, side);
        continue;
      }
      open.delete(key);
      neighbours[side] = Math.floor(other / 3);
      neighbours[other] = Math.floor(side / 3);
    }
  }

  private fill(first: number, group: number): void {
    const ahead = [first];
    this.groups[first] = group;
    while (ahead.length > 0) {
      const triangle = ahead.pop()!;
      for (let side = triangle * 3; side < triangle * 3 + 3; side++) {
        const next = this.neighbours[side]!;
        if (next < 0 || this.groups[next] !== -1) continue;
        this.groups[next] = group;
        ahead.push(next);
      }
    }
  }
}
