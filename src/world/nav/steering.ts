import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Transform } from '../../engine/scene/Transform.ts';
import { getTimeDelta } from '../../shell/numbers/values.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { turnToward } from '../entity/facing.ts';
import { castGround } from '../rays/ground.ts';
import { castWall } from '../rays/walls.ts';
import type { PathMsg } from './PathMsg.ts';

/** Speeds in the tables are distances per frame of 16.66 ms. */
export const FRAME_SHARE = 1 / 16.66;

/**
 * Squared distance on the level, because a goal on stairs may be above the floor. A figure that stands this close to the
 * goal is the goal itself, not an obstacle.
 */
export const AT_GOAL = 0.5;
const NEAR_CORNER = 0.5;
/** When a figure steps around somebody, its step has this share of the normal length. */
export const SIDE_STEP = 0.95;
/** When a figure steps around somebody, it turns by this share of the angle per frame. */
export const SIDE_TURN = 0.2;
const STRAIGHT = 1e-4;
/** A greater difference in height means another storey. In metres. */
const STAIR = 0.5;
const KNEE_HEIGHT = 0.4;
/** A towed figure is never pulled closer than this to the one who tows it, in metres. */
const AT_HEELS = 0.7;

const apart = new Vector3();
const way = new Vector3();
const look = new Vector3();
const pull = new Vector3();

/** The length of this frame's step. Negative values of `speed` mean forwards, as in `getSpeed`. */
export function stepLength(speed: number, scale = FRAME_SHARE): number {
  return -speed * scale * getTimeDelta();
}

/**
 * Steps around the first figure that is in the way, if there's floor, and turns in that direction. Returns true if this
 * frame's step is done. `heading` is the unit direction to the goal; the step is written to `out`.
 */
export function stepAside(
  { sp, overlapGroup }: BaseRoleEntity,
  everybody: readonly BaseRoleEntity[],
  goal: Vector3,
  heading: Vector3,
  step: number,
  turnShare: number,
  out: Vector3,
): boolean {
  const others = overlapGroup.flatMap(index => everybody[index]?.sp.transform.position ?? []);
  return stepAround(sp.transform, others, goal, heading, step, turnShare, out);
}

/** Like `stepAside`, for anything that stands at one of these places. */
export function stepAround(
  transform: Transform,
  places: readonly Vector3[],
  goal: Vector3,
  heading: Vector3,
  step: number,
  turnShare: number,
  out: Vector3,
): boolean {
  for (const place of places) {
    if (Utils3D.distancePointXZ(place, goal) <= AT_GOAL) continue;
    apart.subVectors(transform.position, place).setY(0).normalize();
    const facing = -heading.dot(apart);
    if (facing <= 0) continue;
    // The heading without its component toward that place.
    out.copy(apart).multiplyScalar(facing).add(heading).setY(0);
    // If the goal is directly behind that place, nothing is left of the heading. The figure then always passes on the
    // same side.
    if (out.lengthSq() < STRAIGHT) out.set(-apart.z, 0, apart.x);
    out.normalize().multiplyScalar(SIDE_STEP * step);
    if (!stepOnFloor(transform, out)) return false;
    turnToward(transform, out.x, out.z, turnShare);
    return true;
  }
  return false;
}

/**
 * Moves a figure over the floor and follows its height. Returns false if there's a wall or no floor, and the figure
 * doesn't move.
 */
export function stepOnFloor(transform: Transform, move: Vector3): boolean {
  const { x, y, z } = transform.position;
  if (castWall(transform.position, way.copy(move).normalize(), move.length(), KNEE_HEIGHT).succeeded) return false;
  const { succeeded, point } = castGround(x + move.x, y, z + move.z);
  const rise = point.y - y;
  if (!succeeded || Math.abs(rise) > STAIR) return false;
  transform.translate(move.setY(rise), false);
  return true;
}

/** The distance by which a rope pulls a figure in this frame, on the level. The vector is shared: use it before the next call. */
export function pullToward({ sp, stateSystem }: BaseRoleEntity, puller: BaseRoleEntity, scale = FRAME_SHARE): Vector3 {
  const length = stepLength(-stateSystem.pullSpeed, scale) * puller.roleData.cfg.tractionRatio1;
  pull.subVectors(puller.sp.transform.position, sp.transform.position);
  const slack = Math.max(0, pull.length() - AT_HEELS);
  return pull.setLength(Math.min(length, slack)).setY(0);
}

/** Whether two heights differ enough for a slope. */
export function isSlope(from: number, to: number): boolean {
  return Math.abs(to - from) > 0.01;
}

/** Adjusts the height of a move to the floor at its end. Without floor there, it stays as it is. */
export function followFloor(from: Vector3, move: Vector3, length: number, reach?: number): void {
  const hit = castGround(from.x + move.x, from.y + move.y, from.z + move.z, reach);
  if (hit.succeeded) move.y = way.subVectors(hit.point, from).normalize().y * length;
}

/**
 * Turns a figure towards the next stretch when it's close to a corner, and towards `atEnd` when it's close to the goal.
 * Returns false if neither is near yet.
 */
export function turnBeforeCorner(entity: BaseRoleEntity, path: PathMsg, distance: number, turnShare: number, atEnd: Vector3): boolean {
  if (distance >= NEAR_CORNER) return false;
  const { transform } = entity.sp;
  const next = path.nextPathDirection;
  if (next) look.copy(next).multiplyScalar(Math.min(path.nextPathLength!, 1) * (1 - distance)).add(path.curPathTargetPoint!);
  else look.copy(atEnd);
  look.sub(transform.position);
  turnToward(transform, look.x, look.z, turnShare);
  return true;
}
