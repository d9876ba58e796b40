import type { Vector3 } from '../../engine/math/Vector3.ts';

export interface Face {
  a: number;
  b: number;
  c: number;
}

/** Corners whose coordinates are equal to four decimals are merged. */
const PRECISION = 1e4;

/** The walkable floor of a map: triangles over a list of corners. */
export class NavGeometry {
  constructor(
    public vertices: Vector3[],
    public faces: Face[],
  ) {}

  /** Merges corners with the same position, and drops triangles that collapse. Returns the number of removed corners. */
  mergeVertices(): number {
    const kept: Vector3[] = [];
    const placeOf = new Map<string, number>();
    const merged = this.vertices.map(vertex => {
      const key = `${Math.round(vertex.x * PRECISION)}_${Math.round(vertex.y * PRECISION)}_${Math.round(vertex.z * PRECISION)}`;
      let place = placeOf.get(key);
      if (place === undefined) placeOf.set(key, (place = kept.push(vertex) - 1));
      return place;
    });
    const gone = this.vertices.length - kept.length;
    this.vertices = kept;
    this.faces = this.faces
      .map(({ a, b, c }) => ({ a: merged[a]!, b: merged[b]!, c: merged[c]! }))
      .filter(({ a, b, c }) => a !== b && b !== c && c !== a);
    return gone;
  }
}
