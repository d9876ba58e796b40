import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { HitResult } from '../../engine/physics/HitResult.ts';
import { CollisionGroup, wallsAt } from './CollisionGroup.ts';
import { PhysicsMgr } from './PhysicsMgr.ts';

/** Finds a wall in a direction; the ray starts `above` the point. Returns the shared result. */
export function castWall({ x, y, z }: Vector3, way: Vector3, reach: number, above = 0): HitResult {
  return cast(x, y + above, z, way, reach, CollisionGroup.AllWall, wallsAt(y));
}

/** Like `castWall`, but also finds rising floor. */
export function castSolid({ x, y, z }: Vector3, way: Vector3, reach: number, above = 0): HitResult {
  const { AllWall, NavMesh } = CollisionGroup;
  return cast(x, y + above, z, way, reach, AllWall | NavMesh, wallsAt(y) | NavMesh);
}

function cast(x: number, y: number, z: number, way: Vector3, reach: number, group: number, mask: number): HitResult {
  const { ray } = PhysicsMgr.instance;
  ray.origin.set(x, y, z);
  ray.direction.copy(way);
  return PhysicsMgr.instance.rayCastSync(group, mask, reach);
}
