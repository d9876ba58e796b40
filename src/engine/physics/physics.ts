import { DoubleSide, Matrix3, Ray as LocalRay, type Intersection } from 'three';
import { Vector3 } from '../math/Vector3.ts';
import type { SceneHost } from '../scene/SceneHost.ts';
import { colliders, type Collider } from './Collider.ts';
import { CollisionFilter } from './CollisionFilter.ts';
import type { CollisionMesh } from './CollisionMesh.ts';
import type { HitResult } from './HitResult.ts';
import { Ray } from './Ray.ts';

/**
 * Rays hit surfaces from both sides, because a wall may be a single sheet. But within this distance from the start they
 * ignore the back of surfaces, because figures can stand slightly inside what they touch.
 */
const TOUCH = 0.5;

const way = new Vector3();
const toCentre = new Vector3();
const toNormal = new Matrix3();
const segment = new Ray();
/** The ray in the space of a collider's mesh, whose scale may differ. */
const local = new LocalRay();

/** Casts rays against the meshes of a scene. There's no other physics in the game. */
class Physics {
  /**
   * Finds the first collider within `distance` metres. The length of the ray's direction doesn't matter. Both sides must
   * accept each other: `mask` must contain the collider's group, and its `canCollideWith` must contain `group`.
   */
  rayCast(
    scene: SceneHost | null | undefined,
    ray: Ray,
    out: HitResult,
    distance = 2147483647,
    group: number = CollisionFilter.ALL,
    mask: number = CollisionFilter.ALL,
  ): boolean {
    out.succeeded = false;
    out.collider = null;
    way.copy(ray.direction).normalize();
    if (!scene || way.lengthSq() === 0) return false;
    let reach = distance;
    for (const collider of colliders.of(scene)) {
      const { mesh, collisionGroup, canCollideWith } = collider;
      if (!mesh || (mask & collisionGroup) === 0 || (canCollideWith & group) === 0) continue;
      collider.locate(mesh);
      if (!passesNear(collider, ray.origin, reach)) continue;
      const metre = toMesh(collider, ray.origin);
      const hit = firstHit(collider, mesh, reach * metre, TOUCH * metre);
      if (!hit) continue;
      reach = hit.distance / metre;
      out.succeeded = true;
      out.collider = collider;
      out.normal.copy(hit.face!.normal).applyMatrix3(toNormal.getNormalMatrix(collider.owner.transform.matrixWorld)).normalize();
    }
    if (!out.succeeded) return false;
    out.point.copy(way).multiplyScalar(reach).add(ray.origin);
    if (out.normal.dot(way) > 0) out.normal.negate();
    return true;
  }

  rayCastFromTo(scene: SceneHost | null | undefined, from: Vector3, to: Vector3, out: HitResult, group?: number, mask?: number): boolean {
    segment.origin.copy(from);
    segment.direction.subVectors(to, from);
    return this.rayCast(scene, segment, out, from.distanceTo(to), group, mask);
  }
}

function passesNear({ bounds }: Collider, origin: Vector3, reach: number): boolean {
  const along = toCentre.subVectors(bounds.center, origin).dot(way);
  const besides = toCentre.lengthSq() - along * along;
  return along >= -bounds.radius && along <= reach + bounds.radius && besides <= bounds.radius * bounds.radius;
}

/** Converts the ray to the mesh's space. Returns the length of one metre there. */
function toMesh({ toMesh: matrix }: Collider, origin: Vector3): number {
  local.origin.copy(origin).applyMatrix4(matrix);
  local.direction.copy(way).add(origin).applyMatrix4(matrix).sub(local.origin);
  const metre = local.direction.length();
  local.direction.divideScalar(metre);
  return metre;
}

function firstHit({ isMirrored }: Collider, { tree }: CollisionMesh, reach: number, touch: number): Intersection | null {
  for (let from = 0; ; ) {
    const hit = tree.raycastFirst(local, DoubleSide, from, reach);
    if (!hit || hit.distance >= touch) return hit;
    const isBack = hit.face!.normal.dot(local.direction) > 0 !== isMirrored;
    if (!isBack) return hit;
    from = hit.distance + 1e-5;
  }
}

export const physics = new Physics();
