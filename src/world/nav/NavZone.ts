import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { NavGeometry } from './NavGeometry.ts';

/** How far above or below a triangle a point may be and still stand on it: hide points are marked a metre above the floor. */
const REACH = 1.5;
/** Points on an edge stand on both triangles. */
const EDGE = 1e-9;

/**
 * The floor of a map as triangles that know their neighbours. Triangles are told by their numbers, sides by
 * triangle × 3 + 0, 1 or 2. Everything lies in flat arrays: searches read thousands of values a frame.
 */
export class NavZone {
  /** x, y, z of each corner. */
  readonly vertices: Float64Array;
  /** Three corners a triangle. Whoever leaves it over a side has the side's first corner on the left. */
  readonly corners: Int32Array;
  readonly centroids: Float64Array;
  /** The triangle behind each side; −1: none. */
  readonly neighbours: Int32Array;
  /** Triangles that hang together are a group. */
  readonly groups: Int32Array;
  groupCount = 0;

  constructor(geometry: NavGeometry) {
    geometry.mergeVertices();
    const { vertices, faces } = geometry;
    this.vertices = Float64Array.from(vertices.flatMap(({ x, y, z }) => [x, y, z]));
    this.corners = Int32Array.from(faces.flatMap(({ a, b, c }) => (this.isClockwise(a, b, c) ? [a, b, c] : [a, c, b])));
    this.centroids = Float64Array.from({ length: faces.length * 3 }, (_, i) => this.centre(i));
    this.neighbours = new Int32Array(faces.length * 3).fill(-1);
    this.groups = new Int32Array(faces.length).fill(-1);
    this.join();
    for (let i = 0; i < this.count; i++) if (this.groups[i] === -1) this.fill(i, this.groupCount++);
  }

  get count(): number {
    return this.groups.length;
  }

  /** Squared, from a point to the middle of a triangle. */
  distanceTo(triangle: number, point: Vector3): number {
    const { centroids } = this;
    const i = triangle * 3;
    return (centroids[i]! - point.x) ** 2 + (centroids[i + 1]! - point.y) ** 2 + (centroids[i + 2]! - point.z) ** 2;
  }

  /** Whether the point stands on the triangle, seen from above, and not on another floor. */
  holds(triangle: number, { x, y, z }: Vector3): boolean {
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
    // Each is twice the area between the point and the side opposite of a corner.
    const atA = bx * cz - bz * cx;
    const atB = cx * az - cz * ax;
    const atC = ax * bz - az * bx;
    if (atA > EDGE || atB > EDGE || atC > EDGE) return false;
    const height = (atA * v[a + 1]! + atB * v[b + 1]! + atC * v[c + 1]!) / (atA + atB + atC);
    return Math.abs(height - y) <= REACH;
  }

  private isClockwise(a: number, b: number, c: number): boolean {
    const { vertices: v } = this;
    const area = (v[b * 3]! - v[a * 3]!) * (v[c * 3 + 2]! - v[a * 3 + 2]!) - (v[b * 3 + 2]! - v[a * 3 + 2]!) * (v[c * 3]! - v[a * 3]!);
    return area < 0;
  }

  private centre(i: number): number {
    const triangle = Math.floor(i / 3);
    const axis = i % 3;
    let sum = 0;
    for (let corner = 0; corner < 3; corner++) sum += this.vertices[this.corners[triangle * 3 + corner]! * 3 + axis]!;
    return sum / 3;
  }

  /** Makes neighbours of those that share a side. */
  private join(): void {
    const open = new Map<number, number>();
    const { corners, neighbours } = this;
    for (let side = 0; side < corners.length; side++) {
      const triangle = Math.floor(side / 3);
      const from = corners[side]!;
      const to = corners[triangle * 3 + ((side + 1) % 3)]!;
      const key = Math.min(from, to) * this.vertices.length + Math.max(from, to);
      const other = open.get(key);
      if (other === undefined) {
        open.set(key, side);
        continue;
      }
      open.delete(key);
      neighbours[side] = Math.floor(other / 3);
      neighbours[other] = triangle;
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
