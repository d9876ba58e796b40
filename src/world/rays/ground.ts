import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { HitResult } from '../../engine/physics/HitResult.ts';
import { CollisionGroup } from './CollisionGroup.ts';
import { PhysicsMgr } from './PhysicsMgr.ts';

/** The ray starts this far above the point, so that it also finds the floor of a step up a slope. */
const START_ABOVE = 2;
const REACH = 4.5;

/** Finds the floor under a point. Returns the shared result. */
export function castGround(x: number, y: number, z: number, reach = REACH): HitResult {
  const rays = PhysicsMgr.instance;
  rays.ray.origin.set(x, y + START_ABOVE, z);
  rays.ray.direction.set(0, -1, 0);
  return rays.rayCastSync(CollisionGroup.NavMesh, CollisionGroup.NavMesh, reach);
}

/** Moves a point down onto the floor. Returns false if there's none. */
export function snapToGround(point: Vector3): boolean {
  const hit = castGround(point.x, point.y, point.z);
  if (hit.succeeded) point.copy(hit.point);
  return hit.succeeded;
}
