/** A priority queue of triangles: the one with the lowest estimated length comes out first. A triangle may be in it several times. */
export class TriangleHeap {
  private readonly triangles: Int32Array;
  private readonly hopes: Float64Array;
  private count = 0;

  constructor(capacity: number) {
    this.triangles = new Int32Array(capacity);
    this.hopes = new Float64Array(capacity);
  }

  clear(): void {
    this.count = 0;
  }

  push(triangle: number, hope: number): void {
    const { triangles, hopes } = this;
    let at = this.count++;
    while (at > 0) {
      const above = (at - 1) >> 1;
      if (hopes[above]! <= hope) break;
      triangles[at] = triangles[above]!;
      hopes[at] = hopes[above]!;
      at = above;
    }
    triangles[at] = triangle;
    hopes[at] = hope;
  }

  /** Removes and returns the first triangle; −1: the queue is empty. */
  pop(): number {
    if (this.count === 0) return -1;
    const { triangles, hopes } = this;
    const first = triangles[0]!;
    const count = --this.count;
    const triangle = triangles[count]!;
    const hope = hopes[count]!;
    let at = 0;
    for (let below = 1; below < count; below = at * 2 + 1) {
      if (below + 1 < count && hopes[below + 1]! < hopes[below]!) below++;
      if (hopes[below]! >= hope) break;
      triangles[at] = triangles[below]!;
      hopes[at] = hopes[below]!;
      at = below;
    }
    triangles[at] = triangle;
    hopes[at] = hope;
    return first;
  }
}
