import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Transform } from '../../engine/scene/Transform.ts';
import { clock } from '../../engine/time/clock.ts';
import { CollisionGroup } from '../../world/rays/CollisionGroup.ts';
import { PhysicsMgr } from '../../world/rays/PhysicsMgr.ts';
import { lensRoom } from './lensRoom.ts';

/** From its full length to nothing, and back. */
const SHORTEN_MS = 250;
const GROW_MS = 800;
/** Who moves farther in one frame was put there. */
const JUMP = 1;
/** The eye isn't thought to come nearer to a wall than this. */
const BODY = 0.4;

const ahead = new Vector3();
const nextEye = new Vector3();
const nextLens = new Vector3();

/**
 * What holds the lens behind the eye. Where a pillar is about to come between them it shortens beforehand, and afterwards it
 * grows again without haste, so that the picture doesn't leap.
 */
export class Boom {
  /** Of its full length. */
  private share = 1;
  private readonly lastEye = new Vector3();

  /** How much of the way from the eye to the lens is left. */
  settle(eye: Vector3, lens: Vector3, transform: Transform): number {
    const free = lensRoom(eye, lens, transform);
    ahead.subVectors(eye, this.lastEye);
    this.lastEye.copy(eye);
    if (ahead.length() > JUMP) return (this.share = free);
    const goal = Math.min(free, this.roomSoon(eye, lens, transform));
    const { delta } = clock;
    this.share = goal < this.share ? Math.max(goal, this.share - delta / SHORTEN_MS) : Math.min(goal, this.share + delta / GROW_MS);
    return (this.share = Math.min(free, this.share));
  }

  /** What will be free when there's just time left to shorten. */
  private roomSoon(eye: Vector3, lens: Vector3, transform: Transform): number {
    if (ahead.lengthSq() === 0 || clock.delta === 0) return 1;
    ahead.multiplyScalar(SHORTEN_MS / clock.delta);
    const wall = PhysicsMgr.instance.rayCastFromTo(eye, nextEye.addVectors(eye, ahead) as Vector3, CollisionGroup.AllWall, CollisionGroup.Obstacle);
    if (wall.succeeded) ahead.setLength(Math.max(0, eye.distanceTo(wall.point) - BODY));
    return lensRoom(nextEye.addVectors(eye, ahead) as Vector3, nextLens.addVectors(lens, ahead) as Vector3, transform);
  }
}
