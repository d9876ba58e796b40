/** Triangles with what is hoped of each; the one with the least comes out first. One may be in it twice. */
export class TriangleHeap {
  private readonly triangles: number[] = [];
  private readonly hopes: number[] = [];

  clear(): void {
    this.triangles.length = this.hopes.length = 0;
  }

  push(triangle: number, hope: number): void {
    const { triangles, hopes } = this;
    let at = triangles.push(triangle) - 1;
    hopes.push(hope);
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

  /** −1 when nothing is left. */
  pop(): number {
    const { triangles, hopes } = this;
    if (triangles.length === 0) return -1;
    const first = triangles[0]!;
    const triangle = triangles.pop()!;
    const hope = hopes.pop()!;
    const count = triangles.length;
    let at = 0;
    for (let below = 1; below < count; below = at * 2 + 1) {
      if (below + 1 < count && hopes[below + 1]! < hopes[below]!) below++;
      if (hopes[below]! >= hope) break;
      triangles[at] = triangles[below]!;
      hopes[at] = hopes[below]!;
      at = below;
    }
    if (count > 0) {
      triangles[at] = triangle;
      hopes[at] = hope;
    }
    return first;
  }
}
