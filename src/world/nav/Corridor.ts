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

  /** Of each triangle: the side over which it's reached, and how long the way there is. */
  private readonly entry: Int32Array;
  private readonly walked: Float64Array;
  /** The search in which these were written, and in which the triangle was done with. */
  private readonly seen: Int32Array;
  private readonly done: Int32Array;
  private search = 0;
  private readonly ahead: TriangleHeap;

  constructor(private readonly zone: NavZone) {
    const { count } = zone;
    this.sides = new Int32Array(count);
    this.entry = new Int32Array(count);
    this.walked = new Float64Array(count);
    this.seen = new Int32Array(count);
    this.done = new Int32Array(count);
    this.ahead = new TriangleHeap(count * 3);
  }

  /** Both are of one group, so there is a way. */
  find(from: number, start: Vector3, to: number, goal: Vector3): void {
    this.search++;
    this.ahead.clear();
    this.entry[from] = -1;
    for (let at = from; at !== to && at >= 0; at = this.ahead.pop()) {
      if (this.done[at] === this.search) continue;
      this.done[at] = this.search;
      const entry = this.entry[at]! * 3;
      if (entry < 0) this.lookRound(at, 0, start.x, start.y, start.z, goal);
      else this.lookRound(at, this.walked[at]!, this.zone.middles[entry]!, this.zone.middles[entry + 1]!, this.zone.middles[entry + 2]!, goal);
    }
    this.length = 0;
    for (let side = this.entry[to]!; side >= 0; side = this.entry[Math.floor(side / 3)]!) this.sides[this.length++] = side;
  }

  /** From where one has come in, after so long a way, over each of the sides. */
  private lookRound(at: number, walked: number, x: number, y: number, z: number, goal: Vector3): void {
    const { done, search } = this;
    const { neighbours, middles } = this.zone;
    for (let side = at * 3; side < at * 3 + 3; side++) {
      const next = neighbours[side]!;
      if (next < 0 || done[next] === search) continue;
      const mx = middles[side * 3]!;
      const my = middles[side * 3 + 1]!;
      const mz = middles[side * 3 + 2]!;
      const way = walked + length(mx - x, my - y, mz - z);
      if (this.seen[next] === search && this.walked[next]! <= way) continue;
      this.seen[next] = search;
      this.walked[next] = way;
      this.entry[next] = side;
      this.ahead.push(next, way + length(mx - goal.x, my - goal.y, mz - goal.z));
    }
  }
}

const length = (x: number, y: number, z: number) => Math.sqrt(x * x + y * y + z * z);
