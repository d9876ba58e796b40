import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Transform } from '../../engine/scene/Transform.ts';
import { getTimeDelta } from '../../shell/numbers/values.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { turnToward } from '../entity/facing.ts';
import { castGround } from '../rays/ground.ts';
import { castWall } from '../rays/walls.ts';
import type { PathMsg } from './PathMsg.ts';

/** Speeds are told for a frame of this many milliseconds. */
export const FRAME_SHARE = 1 / 16.66;

/** Squared: who stands this near to where one goes is no obstacle but the goal. */
export const AT_GOAL = 0.5;
const NEAR_CORNER = 0.5;
/** Of a step, when it leads round somebody; and how far one turns along it in a frame. */
export const SIDE_STEP = 0.95;
export const SIDE_TURN = 0.2;
const STRAIGHT = 1e-4;
/** Metres. What is higher or lower belongs to another floor. */
const STAIR = 0.5;
const KNEE_HEIGHT = 0.4;
/** Metres. Who is dragged comes no nearer: he would lie in the other's legs. */
const AT_HEELS = 0.7;

const apart = new Vector3();
const way = new Vector3();
const look = new Vector3();
const pull = new Vector3();

/** The step of this frame. Speeds come as `getSpeed` tells them, below zero for forward. */
export function stepLength(speed: number, scale = FRAME_SHARE): number {
  return -speed * scale * getTimeDelta();
}

/**
 * Steps round the first of those in the way who stands ahead, if there is floor, and turns along that step. Says whether it did; then the
 * frame's move is done. `heading` is the unit direction to the goal; `out` gets the step.
 */
export function stepAside(
  entity: BaseRoleEntity,
  everybody: readonly BaseRoleEntity[],
  goal: Vector3,
  heading: Vector3,
  step: number,
  turnShare: number,
  out: Vector3,
): boolean {
  const { transform } = entity.sp;
  for (const index of entity.overlapGroup) {
    const other = everybody[index];
    if (!other || other.sp.transform.position.distanceToSquared(goal) <= AT_GOAL) continue;
    apart.subVectors(transform.position, other.sp.transform.position).setY(0).normalize();
    const facing = -heading.dot(apart);
    if (facing <= 0) continue;
    // What is left of the heading without its part toward the other.
    out.copy(apart).multiplyScalar(facing).add(heading).setY(0);
    // Right behind him nothing is left: then it's always the same side.
    if (out.lengthSq() < STRAIGHT) out.set(-apart.z, 0, apart.x);
    out.normalize().multiplyScalar(SIDE_STEP * step);
    if (!stepOnFloor(transform, out)) return false;
    turnToward(transform, out.x, out.z, turnShare);
    return true;
  }
  return false;
}

/** Moves it over the floor on which it stands, up and down with that. False: there is none to that side, or a wall, and it stays. */
export function stepOnFloor(transform: Transform, move: Vector3): boolean {
  const { x, y, z } = transform.position;
  if (castWall(transform.position, way.copy(move).normalize(), move.length(), KNEE_HEIGHT).succeeded) return false;
  const { succeeded, point } = castGround(x + move.x, y, z + move.z);
  const rise = point.y - y;
  if (!succeeded || Math.abs(rise) > STAIR) return false;
  transform.translate(move.setY(rise), false);
  return true;
}

/** The part of a frame's move that a rope adds, on the level, up to the puller's heels. The vector is shared: read it at once. */
export function pullToward({ sp, stateSystem }: BaseRoleEntity, puller: BaseRoleEntity, scale = FRAME_SHARE): Vector3 {
  const length = stepLength(-stateSystem.pullSpeed, scale) * puller.roleData.cfg.tractionRatio1;
  pull.subVectors(puller.sp.transform.position, sp.transform.position);
  const slack = Math.max(0, pull.length() - AT_HEELS);
  return pull.setLength(Math.min(length, slack)).setY(0);
}

/** Whether two heights belong to different levels. */
export function isSlope(from: number, to: number): boolean {
  return Math.abs(to - from) > 0.01;
}

/** Lets a move follow the floor under its end: its height becomes that of the way there, over `length`. Without a floor it stays. */
export function followFloor(from: Vector3, move: Vector3, length: number, reach?: number): void {
  const hit = castGround(from.x + move.x, from.y + move.y, from.z + move.z, reach);
  if (hit.succeeded) move.y = way.subVectors(hit.point, from).normalize().y * length;
}

/**
 * Short of a corner a figure already turns a little into the next stretch, and short of the goal it looks at `atEnd`.
 * False: it's still on the way.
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
