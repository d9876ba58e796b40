import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { NavZone } from './NavZone.ts';
import { TriangleHeap } from './TriangleHeap.ts';

/**
 * Finds the triangles that lead from one to another, the shortest way first (A*). A way enters each triangle in the middle
 * of a side. One object serves all searches in a zone and makes nothing anew.
 */
export class Corridor {
  /** After a search: the sides that are crossed, from the last one to the first. */
  readonly sides: Int32Array;
  length = 0;

  /** Of each triangle: the side over which it's reached, how long the way there is, and where it enters. */
  private readonly entry: Int32Array;
  private readonly walked: Float64Array;
  private readonly x: Float64Array;
  private readonly y: Float64Array;
  private readonly z: Float64Array;
  /** The search in which these values were written, and in which the triangle was done with. */
  private readonly seen: Int32Array;
  private readonly done: Int32Array;
  private search = 0;

  private readonly ahead = new TriangleHeap();

  constructor(private readonly zone: NavZone) {
    const { count } = zone;
    this.sides = new Int32Array(count);
    this.entry = new Int32Array(count);
    this.walked = new Float64Array(count);
    this.x = new Float64Array(count);
    this.y = new Float64Array(count);
    this.z = new Float64Array(count);
    this.seen = new Int32Array(count);
    this.done = new Int32Array(count);
  }

  /** Both are of one group, so there is a way. */
  find(from: number, start: Vector3, to: number, goal: Vector3): void {
    this.search++;
    this.ahead.clear();
    this.reach(from, -1, 0, start.x, start.y, start.z, 0);
    for (let at = this.ahead.pop(); at !== to && at >= 0; at = this.ahead.pop()) {
      if (this.done[at] !== this.search) this.lookRound(at, goal);
    }
    this.length = 0;
    for (let side = this.entry[to]!; side >= 0; side = this.entry[Math.floor(side / 3)]!) this.sides[this.length++] = side;
  }

  private lookRound(at: number, goal: Vector3): void {
    const { zone, x, y, z } = this;
    const { corners, vertices: v } = zone;
    this.done[at] = this.search;
    for (let i = 0; i < 3; i++) {
      const side = at * 3 + i;
      const next = zone.neighbours[side]!;
      if (next < 0 || this.done[next] === this.search) continue;
      const a = corners[side]! * 3;
      const b = corners[at * 3 + ((i + 1) % 3)]! * 3;
      const mx = (v[a]! + v[b]!) / 2;
      const my = (v[a + 1]! + v[b + 1]!) / 2;
      const mz = (v[a + 2]! + v[b + 2]!) / 2;
      const walked = this.walked[at]! + Math.sqrt((mx - x[at]!) ** 2 + (my - y[at]!) ** 2 + (mz - z[at]!) ** 2);
      if (this.seen[next] === this.search && this.walked[next]! <= walked) continue;
      const left = Math.sqrt((mx - goal.x) ** 2 + (my - goal.y) ** 2 + (mz - goal.z) ** 2);
      this.reach(next, side, walked, mx, my, mz, walked + left);
    }
  }

  private reach(triangle: number, side: number, walked: number, x: number, y: number, z: number, hope: number): void {
    this.seen[triangle] = this.search;
    this.entry[triangle] = side;
    this.walked[triangle] = walked;
    this.x[triangle] = x;
    this.y[triangle] = y;
    this.z[triangle] = z;
    this.ahead.push(triangle, hope);
  }
}
