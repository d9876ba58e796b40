import { Vector3 } from '../../engine/math/Vector3.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { castGround } from '../rays/ground.ts';
import { PhysicsMgr } from '../rays/PhysicsMgr.ts';
import { castWall } from '../rays/walls.ts';

// Steps of a figure that is steered directly instead of following a path, upright or crawling.

const EYE_HEIGHT = 0.4;
const WALL_AHEAD = 0.4;
const WALL_BESIDE = 0.6;
/** A figure that is closer to a wall than TOO_NEAR is pushed away from it by PUSH. */
const TOO_NEAR = 0.2;
const PUSH = 0.1;

const side = new Vector3();
const apart = new Vector3();
const normal = new Vector3();

/** Steps around the first figure that is in the way, if there's room. Returns true if this frame's step is done. */
export function stepRound(entity: BaseRoleEntity, everybody: readonly BaseRoleEntity[], way: Vector3, length: number): boolean {
  const { transform } = entity.sp;
  for (const index of entity.overlapGroup) {
    const other = everybody[index];
    if (!other) continue;
    apart.subVectors(transform.position, other.sp.transform.position).setY(0).normalize();
    const facing = -way.dot(apart);
    if (facing <= 0) continue;
    side.copy(apart).multiplyScalar(facing).add(way);
    if (!castWall(transform.position, side, WALL_BESIDE, EYE_HEIGHT).succeeded) stepOnFloor(entity, side, length);
    return true;
  }
  return false;
}

/** Steps straight ahead, or along a wall. The more directly the figure faces the wall, the slower it moves. */
export function stepAlong(entity: BaseRoleEntity, way: Vector3, length: number): void {
  const { transform } = entity.sp;
  const hit = castWall(transform.position, way, WALL_AHEAD, EYE_HEIGHT);
  if (!hit.succeeded) return stepOnFloor(entity, way, length);
  const isTooNear = hit.point.distanceTo(PhysicsMgr.instance.ray.origin) < TOO_NEAR;
  normal.copy(hit.normal);
  if (isTooNear) transform.translate(apart.copy(normal).multiplyScalar(PUSH), false);
  side.copy(normal).multiplyScalar(-way.dot(normal)).add(way);
  const share = side.length();
  if (share > 0 && !castWall(transform.position, side, WALL_BESIDE, EYE_HEIGHT).succeeded) stepOnFloor(entity, side, length * share);
}

/** Steps onto the floor at the end of the step. Without floor there, the figure doesn't move. */
function stepOnFloor(entity: BaseRoleEntity, direction: Vector3, length: number): void {
  const { transform } = entity.sp;
  const { x, y, z } = transform.position;
  const reach = length / (direction.length() || 1);
  const hit = castGround(x + direction.x * reach, y + direction.y * reach, z + direction.z * reach);
  if (!hit.succeeded) return;
  side.subVectors(hit.point, transform.position).normalize().multiplyScalar(length);
  transform.translate(side, false);
}
