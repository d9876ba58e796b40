import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { NavZone } from './NavZone.ts';
import { TriangleHeap } from './TriangleHeap.ts';

/**
 * Finds the shortest row of triangles from one to another (A*). Lengths are measured between the middles of the crossed
 * sides. One object serves all searches in a zone, so that nothing is allocated.
 */
export class Corridor {
  /** The result of a search: the crossed sides, from the last one to the first. */
  readonly sides: Int32Array;
  /** The number of crossed sides. */
  length = 0;

  /** The side through which each triangle is entered. */
  private readonly entry: Int32Array;
  /** The length of the path to each triangle. */
  private readonly walked: Float64Array;
  /** The number of the search that last reached each triangle. */
  private readonly seen: Int32Array;
  /** The number of the search that last finished each triangle. */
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

  /** Searches for the way between two triangles. Both must be in the same group, so that there is one. */
  find(from: number, start: Vector3, to: number, goal: Vector3): void {
    this.search++;
    this.ahead.clear();
    this.entry[from] = -1;
    for (let at = from; at !== to && at >= 0; at = this.ahead.pop()) {
      if (this.done[at] === this.search) continue;
      this.done[at] = this.search;
      const entry = this.entry[at]! * 3;
      if (entry < 0) this.enterNeighbours(at, 0, start.x, start.y, start.z, goal);
      else this.enterNeighbours(at, this.walked[at]!, this.zone.middles[entry]!, this.zone.middles[entry + 1]!, this.zone.middles[entry + 2]!, goal);
    }
    this.length = 0;
    for (let side = this.entry[to]!; side >= 0; side = this.entry[Math.floor(side / 3)]!) this.sides[this.length++] = side;
  }

  /** Enters the neighbours of a triangle, which itself was entered at x, y, z after a way of length `walked`. */
  private enterNeighbours(at: number, walked: number, x: number, y: number, z: number, goal: Vector3): void {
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
