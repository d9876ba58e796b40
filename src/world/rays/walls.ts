import { Vector3 } from '../../engine/math/Vector3.ts';
import type { HitResult } from '../../engine/physics/HitResult.ts';
import { CollisionGroup, wallsAt } from './CollisionGroup.ts';
import { PhysicsMgr } from './PhysicsMgr.ts';

const BREAST = 1;

const start = new Vector3();
const end = new Vector3();

/** Whether a wall or a piece of furniture is between these places, and would stop a blow. */
export function isWallBetween(from: Vector3, to: Vector3): boolean {
  start.copy(from).y += BREAST;
  end.copy(to).y += BREAST;
  return PhysicsMgr.instance.rayCastFromTo(start, end, CollisionGroup.AllWall, CollisionGroup.Obstacle).succeeded;
}

/** Finds a wall in a direction; the ray starts `above` the point. Returns the shared result. */
export function castWall({ x, y, z }: Vector3, way: Vector3, reach: number, above = 0): HitResult {
  const { ray } = PhysicsMgr.instance;
  ray.origin.set(x, y + above, z);
  ray.direction.copy(way);
  return PhysicsMgr.instance.rayCastSync(CollisionGroup.AllWall, wallsAt(y), reach);
}
