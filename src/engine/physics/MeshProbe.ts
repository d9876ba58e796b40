import type { Box3 } from 'three';
import { INTERSECTED, NOT_INTERSECTED } from 'three-mesh-bvh';
import { Vector3 } from '../math/Vector3.ts';
import type { CollisionMesh } from './CollisionMesh.ts';

/**
 * Surfaces are hit from both sides, for a wall may be a single sheet. But a ray that starts in a surface leaves through
 * its back: casters stand up to half a metre inside what they touch.
 */
const TOUCH = 0.5;

/** Finds the first triangle of a mesh on the way of a ray. One serves all casts and makes nothing anew. */
export class MeshProbe {
  /** In the mesh's space. The direction is as long there as one metre of the world. */
  readonly origin = new Vector3();
  readonly direction = new Vector3();
  /** Metres: how far it looks, and after a hit how far that was. */
  reach = 0;
  isMirrored = false;
  /** In the mesh's space, of any length, on the side of the ray. */
  readonly normal = new Vector3();

  private hasHit = false;
  private corners: Float32Array = new Float32Array();
  private indices: ArrayLike<number> = [];
  private readonly a = new Vector3();
  private readonly b = new Vector3();
  private readonly c = new Vector3();
  private readonly across = new Vector3();

  private readonly walk = {
    intersectsBounds: (box: Box3) => (this.entry(box) <= this.reach ? INTERSECTED : NOT_INTERSECTED),
    boundsTraverseOrder: (box: Box3) => this.entry(box),
    intersectsRange: (offset: number, count: number) => {
      for (let i = offset; i < offset + count; i++) this.testTriangle(i * 3);
      return false;
    },
  };

  cast(mesh: CollisionMesh): boolean {
    this.hasHit = false;
    this.corners = mesh.positions;
    this.indices = mesh.indices;
    mesh.tree.shapecast(this.walk);
    return this.hasHit;
  }

  /** How far away the ray enters the box; Infinity when it passes by. */
  private entry({ min, max }: Box3): number {
    const { origin, direction } = this;
    let near = 0;
    let far = Infinity;
    for (const axis of AXES) {
      const way = direction[axis];
      const start = origin[axis];
      if (way === 0) {
        if (start < min[axis] || start > max[axis]) return Infinity;
        continue;
      }
      const one = (min[axis] - start) / way;
      const other = (max[axis] - start) / way;
      near = Math.max(near, Math.min(one, other));
      far = Math.min(far, Math.max(one, other));
    }
    return near <= far ? near : Infinity;
  }

  private testTriangle(first: number): void {
    const { a, b, c, across, direction } = this;
    this.readCorner(first, a);
    this.readCorner(first + 1, b).sub(a);
    this.readCorner(first + 2, c).sub(a);
    across.crossVectors(direction, c);
    const slope = b.dot(across);
    if (Math.abs(slope) < 1e-12) return;
    const toStart = a.subVectors(this.origin, a);
    const u = toStart.dot(across) / slope;
    if (u < -EDGE || u > 1 + EDGE) return;
    across.crossVectors(toStart, b);
    const v = direction.dot(across) / slope;
    if (v < -EDGE || u + v > 1 + EDGE) return;
    const distance = c.dot(across) / slope;
    if (distance < 0 || distance > this.reach) return;
    const isFront = slope > 0 !== this.isMirrored;
    if (!isFront && distance < TOUCH) return;
    this.hasHit = true;
    this.reach = distance;
    this.normal.crossVectors(b, c).multiplyScalar(Math.sign(slope));
  }

  private readCorner(at: number, out: Vector3): Vector3 {
    const i = this.indices[at]! * 3;
    return out.set(this.corners[i]!, this.corners[i + 1]!, this.corners[i + 2]!);
  }
}

const AXES = ['x', 'y', 'z'] as const;
/** A ray must not slip between two triangles that share an edge. */
const EDGE = 1e-7;
