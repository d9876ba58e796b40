import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { HitResult } from '../../engine/physics/HitResult.ts';
import { CollisionGroup } from './CollisionGroup.ts';
import { PhysicsMgr } from './PhysicsMgr.ts';

/** The ray starts this far above the point, so that it also finds the floor of a step up a slope. */
const START_ABOVE = 2;
const REACH = 4.5;
/** The floor on which figures walk is a slope on stairs, and the edges of the steps stand out this far above it. */
const STEP = 0.19;
/** On stairs the floor's normal is lower than this. */
const STEEP = 0.9;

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

/** The height at which something flat must lie on this floor, so that no steps hide it. */
export function topOf({ point, normal }: HitResult): number {
  return point.y + (normal.y < STEEP ? STEP : 0);
}
