import { Vector3 } from '../engine/math/Vector3.ts';
import { framesPassed } from '../engine/time/frames.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { castGround } from '../world/rays/ground.ts';
import { PhysicsMgr } from '../world/rays/PhysicsMgr.ts';
import { castWall } from '../world/rays/walls.ts';

/** Shorter slides are left out, in metres. */
const SHORTEST = 0.6;
/** Shorter steps are left out, in metres. */
const SHORTEST_STEP = 0.002;
const KNEE = 0.2;

const apart = new Vector3();
const move = new Vector3();

/** Moves a figure a set distance in a set time: an attacker's lunge, or a victim that is knocked back. */
export class Slide {
  private readonly way = new Vector3();
  private step = 0;
  private stepsLeft = 0;
  private framesLeft = 0;
  private room = 0;

  /**
   * `way` is a horizontal unit vector, `step` the distance per frame, `room` the distance that it keeps from walls. Frames in
   * which another figure stands in the way are lost.
   */
  start(way: Vector3, length: number, step: number, frames: number, room = 0): void {
    this.way.copy(way);
    this.step = step;
    this.stepsLeft = length > SHORTEST && step > 0 ? Math.round(length / step) : 0;
    this.framesLeft = frames;
    this.room = room;
  }

  update(entity: BaseRoleEntity, everybody: readonly BaseRoleEntity[]): void {
    if (this.stepsLeft <= 0 || this.framesLeft <= 0) return;
    const frames = Math.min(framesPassed(), this.framesLeft, this.stepsLeft);
    this.framesLeft -= frames;
    if (isBarred(entity, everybody, this.way)) return;
    this.stepsLeft -= frames;
    // Divides long frames, because a single step up stairs could end too far below the floor to find it.
    const parts = Math.max(1, Math.round(frames));
    for (let i = 0; i < parts; i++) this.move(entity, (this.step * frames) / parts);
  }

  private move(entity: BaseRoleEntity, step: number): void {
    const length = this.room > 0 ? this.stepBeforeWall(entity, step) : step;
    if (length > SHORTEST_STEP) stepOver(entity, this.way, length);
  }

  private stepBeforeWall({ sp }: BaseRoleEntity, step: number): number {
    const wall = castWall(sp.transform.position, this.way, step + this.room, KNEE);
    return wall.succeeded ? wall.point.distanceTo(PhysicsMgr.instance.ray.origin) - this.room : step;
  }
}

/** Whether a figure that it touches stands in its way. */
function isBarred({ sp, overlapGroup }: BaseRoleEntity, everybody: readonly BaseRoleEntity[], way: Vector3): boolean {
  return overlapGroup.some(index => {
    const other = everybody[index];
    return other !== undefined && apart.subVectors(other.sp.transform.position, sp.transform.position).setY(0).dot(way) > 0;
  });
}

/** Steps onto the floor ahead. Without a floor, or with a wall in between, the figure stays where it is. */
function stepOver({ sp }: BaseRoleEntity, way: Vector3, length: number): void {
  const { transform } = sp;
  const { x, y, z } = transform.position;
  const floor = castGround(x + way.x * length, y, z + way.z * length);
  if (!floor.succeeded) return;
  move.subVectors(floor.point, transform.position);
  if (!castWall(transform.position, move, length + KNEE, KNEE).succeeded) transform.translate(move, false);
}
