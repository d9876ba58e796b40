import type { Box3, BufferGeometry, Sphere } from 'three';

/** Objects with a smaller radius on the screen, as a share of half the picture's height, use the simpler mesh. */
const SMALL = 0.32;
/** The border is a little higher for objects that already use the simpler mesh, so that they don't keep switching. */
const MARGIN = 0.06;

/** The triangles of a mesh, in its node's own space. Copies of a model share it. */
export class MeshData {
  private corners: Float32Array | undefined;

  constructor(
    /** Engine only: the triangles. */
    readonly geometry: BufferGeometry,
    /** Engine only: the same mesh with fewer triangles, for greater distances. */
    readonly far: BufferGeometry | null = null,
  ) {}

  /**
   * Engine only: chooses the geometry. `share` is the size of one metre on the screen, as a share of half the picture's
   * height; `drawn` is the geometry of the last frame.
   */
  seenAt(share: number, drawn: BufferGeometry): BufferGeometry {
    if (!this.far) return this.geometry;
    const border = drawn === this.far ? SMALL * (1 + MARGIN) : SMALL;
    return this.sphere.radius * share < border ? this.far : this.geometry;
  }

  /** The mesh's bounding box. */
  get bounds(): Box3 {
    if (!this.geometry.boundingBox) this.geometry.computeBoundingBox();
    return this.geometry.boundingBox!;
  }

  /** The mesh's bounding sphere. */
  get sphere(): Sphere {
    if (!this.geometry.boundingSphere) this.geometry.computeBoundingSphere();
    return this.geometry.boundingSphere!;
  }

  /** x, y and z of each corner. */
  get positions(): Float32Array {
    return (this.corners ??= this.readCorners());
  }

  /** The indices of the corners, three for each triangle. */
  get indices(): ArrayLike<number> {
    const { index } = this.geometry;
    return index ? index.array : Uint32Array.from({ length: this.geometry.getAttribute('position').count }, (_, i) => i);
  }

  destroy(): void {
    this.geometry.dispose();
    this.far?.dispose();
  }

  private readCorners(): Float32Array {
    const places = this.geometry.getAttribute('position');
    const corners = new Float32Array(places.count * 3);
    for (let i = 0; i < places.count; i++) {
      corners[i * 3] = places.getX(i);
      corners[i * 3 + 1] = places.getY(i);
      corners[i * 3 + 2] = places.getZ(i);
    }
    return corners;
  }
}
