import { Matrix3 } from 'three';
import { Vector3 } from '../math/Vector3.ts';
import type { SceneHost } from '../scene/SceneHost.ts';
import { colliders, type Collider } from './Collider.ts';
import { CollisionFilter } from './CollisionFilter.ts';
import type { HitResult } from './HitResult.ts';
import { MeshProbe } from './MeshProbe.ts';
import { Ray } from './Ray.ts';

const probe = new MeshProbe();
const way = new Vector3();
const toCentre = new Vector3();
const toNormal = new Matrix3();
const segment = new Ray();

/** Rays against the still meshes of a scene. Nothing in the game is pushed or falls by itself. */
class Physics {
  /**
   * Whether the ray meets a collider within `distance` metres, whatever the length of its direction. The two must accept
   * each other: the ray's mask holds the collider's group, and what the collider can collide with holds the ray's.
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
      if ((mask & collider.collisionGroup) === 0 || (collider.canCollideWith & group) === 0) continue;
      if (!this.meets(collider, ray.origin, reach)) continue;
      reach = probe.reach;
      out.succeeded = true;
      out.collider = collider;
      toNormal.getNormalMatrix(collider.owner.transform.matrixWorld);
      out.normal.copy(probe.normal).applyMatrix3(toNormal).normalize();
    }
    if (out.succeeded) out.point.copy(way).multiplyScalar(reach).add(ray.origin);
    return out.succeeded;
  }

  rayCastFromTo(scene: SceneHost | null | undefined, from: Vector3, to: Vector3, out: HitResult, group?: number, mask?: number): boolean {
    segment.origin.copy(from);
    segment.direction.subVectors(to, from);
    return this.rayCast(scene, segment, out, from.distanceTo(to), group, mask);
  }

  private meets(collider: Collider, origin: Vector3, reach: number): boolean {
    const { mesh, bounds, toMesh } = collider;
    if (!mesh) return false;
    collider.locate(mesh);
    const along = toCentre.subVectors(bounds.center, origin).dot(way);
    const besides = toCentre.lengthSq() - along * along;
    if (along < -bounds.radius || along > reach + bounds.radius || besides > bounds.radius * bounds.radius) return false;
    probe.origin.copy(origin).applyMatrix4(toMesh);
    probe.direction.copy(way).add(origin).applyMatrix4(toMesh).sub(probe.origin);
    probe.reach = reach;
    probe.isMirrored = collider.isMirrored;
    return probe.cast(mesh);
  }
}

export const physics = new Physics();
