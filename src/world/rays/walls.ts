import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { HitResult } from '../../engine/physics/HitResult.ts';
import { CollisionGroup, wallsAt } from './CollisionGroup.ts';
import { PhysicsMgr } from './PhysicsMgr.ts';

/** Finds a wall in a direction; the ray starts `above` the point. Returns the shared result. */
export function castWall({ x, y, z }: Vector3, way: Vector3, reach: number, above = 0): HitResult {
  const { ray } = PhysicsMgr.instance;
  ray.origin.set(x, y + above, z);
  ray.direction.copy(way);
  return PhysicsMgr.instance.rayCastSync(CollisionGroup.AllWall, wallsAt(y), reach);
}
