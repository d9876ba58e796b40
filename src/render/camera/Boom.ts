import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Transform } from '../../engine/scene/Transform.ts';
import { clock } from '../../engine/time/clock.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import { CollisionGroup } from '../../world/rays/CollisionGroup.ts';
import { PhysicsMgr } from '../../world/rays/PhysicsMgr.ts';
import { CLEARANCE, freeShare, isFree, lensRoom } from './lensRoom.ts';

/** The time that the boom needs to shorten from its full length to zero. */
const SHORTEN_MS = 250;
/** The time that the boom needs to grow back to its full length. */
const GROW_MS = 800;
/** Time to reach full speed. */
const START_MS = 40;
/** If the view turns farther than this in one frame, the boom follows immediately. In radians. */
const WHIRL = 1;
/** A predicted walk ends at this distance from a wall. */
const BODY = 0.4;
/** How far ahead the figure's walk is predicted. */
const SOON_MS = [100, 200, 300];
/** Step of the search for a free place at a corner, as a share of the full length. */
const HOP = 0.05;
/** The most steps in which `chestSeen` searches for a length. */
const CHEST_TRIES = 3;
/** The distance from the lens's centre down to the lower edge of the picture. */
const EDGE = 0.1;

const step = new Vector3();
const back = new Vector3();
const nextEye = new Vector3();
const nextChest = new Vector3();
const nextBack = new Vector3();
const aside = new Vector3();
const nextLens = new Vector3();

/**
 * Holds the lens behind the figure's eye. The distance gets shorter before an obstacle comes between them, and slowly
 * grows again afterwards. If a corner comes between them anyway, the lens glides past it instead of jumping.
 */
export class Boom {
  /** The present length, as a share of the full one. */
  private share = 1;
  /** Change of `share` per millisecond. */
  private speed = 0;
  private isCut = true;
  private readonly lastEye = new Vector3();
  private lastYaw = 0;

  /** Call it after a camera cut, so that the next frame uses the right length immediately. */
  cut(): void {
    this.isCut = true;
  }

  /**
   * Updates the boom, and returns its length as a share of the way from `eye` to `lens`. No wall may hide the `chest`, which
   * is lower than the eye.
   */
  settle(eye: Vector3, chest: Vector3, lens: Vector3, transform: Transform): number {
    back.subVectors(lens, eye);
    const free = chestSeen(eye, chest, back, Math.max(0, lensRoom(eye, lens, transform)));
    const yaw = Math.atan2(back.x, back.z);
    const turn = Math.atan2(Math.sin(yaw - this.lastYaw), Math.cos(yaw - this.lastYaw));
    step.subVectors(eye, this.lastEye);
    this.lastEye.copy(eye);
    this.lastYaw = yaw;
    if (this.isCut || Math.abs(turn) > WHIRL) {
      this.isCut = false;
      this.speed = 0;
      return (this.share = this.glide(eye, free, transform));
    }
    const { delta } = clock;
    const goal = Math.min(free, this.roomSoon(eye, chest, turn));
    const isTooLong = goal < this.share;
    const speed = isTooLong ? -1 / SHORTEN_MS : 1 / GROW_MS;
    const most = delta / SHORTEN_MS / START_MS;
    this.speed += Math.min(most, Math.max(-most, speed - this.speed));
    const moved = this.share + this.speed * delta;
    const next = isTooLong ? Math.max(goal, moved) : Math.min(goal, moved);
    this.share = this.glide(eye, Math.max(0, next), transform);
    if (isTooLong ? this.share <= goal : this.share >= goal) this.speed = 0;
    return this.share;
  }

  /** The greatest length from which the boom can still shorten in time for obstacles that will soon be in between. */
  private roomSoon(eye: Vector3, chest: Vector3, turn: number): number {
    const { delta } = clock;
    if (delta === 0 || (step.lengthSq() < 1e-8 && Math.abs(turn) < 1e-4)) return 1;
    const way = this.wayAhead(eye);
    let room = 1;
    for (const ms of SOON_MS) {
      const frames = ms / delta;
      nextEye.copy(eye).addScaledVector(step, Math.min(frames, way));
      nextBack.copy(back).applyAxisAngle(Utils3D.UpV3, turn * frames);
      aside.set(nextBack.z, 0, -nextBack.x).setLength(CLEARANCE);
      const free = Math.min(...[-1, 1].map(side => freeShare(nextEye, nextLens.addVectors(nextEye, nextBack).addScaledVector(aside, side))));
      nextChest.addVectors(chest, nextEye).sub(eye);
      // This is one sample early, because an obstacle may come at any time between two samples.
      room = Math.min(room, chestSeen(nextEye, nextChest, nextBack, Math.max(0, free)) + (ms - SOON_MS[0]!) / SHORTEN_MS);
    }
    return room;
  }

  /** The number of frames for which the figure can continue in its direction before it meets a wall. */
  private wayAhead(eye: Vector3): number {
    const length = step.length();
    if (length === 0) return 0;
    const end = nextEye.copy(eye).addScaledVector(step, SOON_MS.at(-1)! / clock.delta);
    const wall = PhysicsMgr.instance.rayCastFromTo(eye, end, CollisionGroup.AllWall, CollisionGroup.Obstacle);
    return wall.succeeded ? Math.max(0, eye.distanceTo(wall.point) - BODY) / length : Infinity;
  }

  /** Shortens from `from` to the first length at which the lens isn't inside an obstacle. */
  private glide(eye: Vector3, from: number, transform: Transform): number {
    for (let share = from; share > 0; share -= HOP) if (isFree(eye, nextLens.copy(eye).addScaledVector(back, share), transform)) return share;
    return 0;
  }
}

/**
 * Shortens `most` until no wall hides the chest, because a closer lens looks over low walls. Furniture doesn't matter: it
 * isn't drawn in front of the figure.
 */
function chestSeen(eye: Vector3, chest: Vector3, way: Vector3, most: number): number {
  let share = most;
  for (let i = 0; i < CHEST_TRIES; i++) {
    const seen = freeShare(chest, nextLens.copy(eye).addScaledVector(way, share).setY(eye.y + way.y * share - EDGE), true);
    if (seen >= 1) break;
    share *= Math.max(0, seen);
  }
  return share;
}
