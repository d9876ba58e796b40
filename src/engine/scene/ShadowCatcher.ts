import { Box3, Vector3, type Matrix4 } from 'three';
import type { MeshData } from './MeshData.ts';

/** Metres. Larger triangles are kept in a separate list, which is always searched. */
const SQUARE = 2;

/** Called with the corners of a triangle. The vectors are reused, so copy them to keep them. */
export type OnTriangle = (a: Vector3, b: Vector3, c: Vector3) => void;

/** A surface that shadows can fall on. Its triangles are sorted into squares on the ground, for a fast search. */
export class ShadowCatcher {
  private readonly squares = new Map<number, number[]>();
  private readonly wide: number[] = [];
  private readonly indices: ArrayLike<number>;

  constructor(
    private readonly mesh: MeshData,
    private readonly place: Matrix4,
  ) {
    this.indices = mesh.indices;
    for (let i = 0; i < this.indices.length; i += 3) {
      this.read(i);
      triangle.setFromPoints(corners);
      const isWide = triangle.max.x - triangle.min.x > SQUARE || triangle.max.z - triangle.min.z > SQUARE;
      (isWide ? this.wide : this.square(numberOf(triangle.min.x), numberOf(triangle.min.z), true)!).push(i);
    }
  }

  /** Calls back for each triangle that touches a box. */
  near(box: Box3, hear: OnTriangle): void {
    const tell = (i: number) => {
      this.read(i);
      if (triangle.setFromPoints(corners).intersectsBox(box)) hear(corners[0]!, corners[1]!, corners[2]!);
    };
    this.wide.forEach(tell);
    for (let x = numberOf(box.min.x) - 1; x <= numberOf(box.max.x); x++) {
      for (let z = numberOf(box.min.z) - 1; z <= numberOf(box.max.z); z++) this.square(x, z)?.forEach(tell);
    }
  }

  private square(x: number, z: number, isNeeded = false): number[] | undefined {
    const key = x * 65536 + z;
    let square = this.squares.get(key);
    if (!square && isNeeded) this.squares.set(key, (square = []));
    return square;
  }

  private read(first: number): void {
    const places = this.mesh.geometry.getAttribute('position');
    for (let k = 0; k < 3; k++) corners[k]!.fromBufferAttribute(places, this.indices[first + k]!).applyMatrix4(this.place);
  }
}

const numberOf = (metres: number) => Math.floor(metres / SQUARE);

const corners = [new Vector3(), new Vector3(), new Vector3()];
const triangle = new Box3();
