import { Vector3 } from '../../engine/math/Vector3.ts';
import type { HitResult } from '../../engine/physics/HitResult.ts';
import { CollisionGroup, wallsAt } from './CollisionGroup.ts';
import { PhysicsMgr } from './PhysicsMgr.ts';

const BREAST = 1;

const start = new Vector3();
const end = new Vector3();

/**
 * Whether a wall, a crystal or a piece of furniture is between two places. The ray is `above` metres higher than they
 * are.
 */
export function isWallBetween(from: Vector3, to: Vector3, above = 0, walls = wallsAt(from.y)): boolean {
  start.copy(from).y += above;
  end.copy(to).y += above;
  return PhysicsMgr.instance.rayCastFromTo(start, end, CollisionGroup.AllWall, walls).succeeded;
}

/** Whether a wall, a crystal or a piece of furniture would stop a blow. */
export function isBlowStopped(from: Vector3, to: Vector3): boolean {
  return isWallBetween(from, to, BREAST, CollisionGroup.Obstacle);
}

/** Finds a wall in a direction; the ray starts `above` the point. Returns the shared result. */
export function castWall({ x, y, z }: Vector3, way: Vector3, reach: number, above = 0): HitResult {
  const { ray } = PhysicsMgr.instance;
  ray.origin.set(x, y + above, z);
  ray.direction.copy(way);
  return PhysicsMgr.instance.rayCastSync(CollisionGroup.AllWall, wallsAt(y), reach);
}
