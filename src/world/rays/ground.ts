import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { HitResult } from '../../engine/physics/HitResult.ts';
import { CollisionGroup } from './CollisionGroup.ts';
import { PhysicsMgr } from './PhysicsMgr.ts';

/** Above the point, so that a step up a slope is found. */
const START_ABOVE = 2;
const REACH = 4.5;

/** Looks for the floor under a point; without a hit there is none to walk on. The answer is the shared result. */
export function castGround(x: number, y: number, z: number, reach = REACH): HitResult {
  const rays = PhysicsMgr.instance;
  rays.ray.origin.set(x, y + START_ABOVE, z);
  rays.ray.direction.set(0, -1, 0);
  return rays.rayCastSync(CollisionGroup.NavMesh, CollisionGroup.NavMesh, reach);
}

/** Puts a point onto the floor below it. Says whether there is one. */
export function snapToGround(point: Vector3): boolean {
  const hit = castGround(point.x, point.y, point.z);
  if (hit.succeeded) point.copy(hit.point);
  return hit.succeeded;
}
