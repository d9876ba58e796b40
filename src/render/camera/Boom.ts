import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Transform } from '../../engine/scene/Transform.ts';
import { clock } from '../../engine/time/clock.ts';
import { CollisionGroup } from '../../world/rays/CollisionGroup.ts';
import { PhysicsMgr } from '../../world/rays/PhysicsMgr.ts';
import { CLEARANCE, freeShare, isFree, lensRoom } from './lensRoom.ts';

/** From its full length to nothing, and back. */
const SHORTEN_MS = 250;
const GROW_MS = 800;
/** From rest to full speed. */
const START_MS = 40;
/** Who moves farther in one frame was put there, and who turns more than so many radians was turned. */
const JUMP = 1;
const WHIRL = 1;
/** The eye isn't thought to come nearer to a wall than this. */
const BODY = 0.4;
/** So far ahead it looks, each time. */
const SOON_MS = [100, 200, 300];
/** How finely it looks for a place beside a corner, of its full length. */
const HOP = 0.05;
/** Each comes nearer to a place from which the face is seen. */
const FACE_TRIES = 3;
/** From the lens's middle down to the picture's edge. */
const EDGE = 0.1;

const UP = new Vector3(0, 1, 0);
const step = new Vector3();
const back = new Vector3();
const nextEye = new Vector3();
const nextFace = new Vector3();
const nextBack = new Vector3();
const aside = new Vector3();
const nextLens = new Vector3();

/**
 * What holds the lens behind the eye. Where a pillar is about to come between them it shortens beforehand, and afterwards it
 * grows again without haste. A corner that comes between all the same is glided past, so that the picture doesn't leap.
 */
export class Boom {
  /** Of its full length. */
  private share = 1;
  /** By which it changes in a millisecond. */
  private speed = 0;
  private isLoose = true;
  private readonly lastEye = new Vector3();
  private lastYaw = 0;

  /** The next frame is the first of another picture: nothing needs to glide. */
  loosen(): void {
    this.isLoose = true;
  }

  /** How much of the way from the eye to the lens is left. Nothing may hide the figure's `face` either, which is lower. */
  settle(eye: Vector3, face: Vector3, lens: Vector3, transform: Transform): number {
    back.subVectors(lens, eye);
    const free = faceSeen(eye, face, back, Math.max(0, lensRoom(eye, lens, transform)));
    const yaw = Math.atan2(back.x, back.z);
    const turn = Math.atan2(Math.sin(yaw - this.lastYaw), Math.cos(yaw - this.lastYaw));
    step.subVectors(eye, this.lastEye);
    this.lastEye.copy(eye);
    this.lastYaw = yaw;
    if (this.isLoose || step.length() > JUMP || Math.abs(turn) > WHIRL) {
      this.isLoose = false;
      this.speed = 0;
      return (this.share = free);
    }
    const { delta } = clock;
    const goal = Math.min(free, this.roomSoon(eye, face, turn));
    const isTooLong = goal < this.share;
    const speed = isTooLong ? -1 / SHORTEN_MS : 1 / GROW_MS;
    const most = delta / SHORTEN_MS / START_MS;
    this.speed += Math.min(most, Math.max(-most, speed - this.speed));
    const moved = this.share + this.speed * delta;
    const next = isTooLong ? Math.max(goal, moved) : Math.min(goal, moved);
    this.share = this.glide(eye, Math.max(0, next), free, transform);
    if (isTooLong ? this.share <= goal : this.share >= goal) this.speed = 0;
    return this.share;
  }

  /** How long it may be now, if it's to be short enough in time for whatever comes between. */
  private roomSoon(eye: Vector3, face: Vector3, turn: number): number {
    const { delta } = clock;
    if (delta === 0 || (step.lengthSq() < 1e-8 && Math.abs(turn) < 1e-4)) return 1;
    const way = this.wayAhead(eye);
    let room = 1;
    for (const ms of SOON_MS) {
      const frames = ms / delta;
      nextEye.copy(eye).addScaledVector(step, Math.min(frames, way));
      nextBack.copy(back).applyAxisAngle(UP, turn * frames);
      aside.set(nextBack.z, 0, -nextBack.x).setLength(CLEARANCE);
      const free = Math.min(...[-1, 1].map(side => freeShare(nextEye, nextLens.addVectors(nextEye, nextBack).addScaledVector(aside, side) as Vector3)));
      nextFace.addVectors(face, nextEye).sub(eye);
      // Between two looks it doesn't know what comes, so it's there by the earlier one.
      room = Math.min(room, faceSeen(nextEye, nextFace, nextBack, Math.max(0, free)) + (ms - SOON_MS[0]!) / SHORTEN_MS);
    }
    return room;
  }

  /** How many frames the figure can go on as it does. */
  private wayAhead(eye: Vector3): number {
    const length = step.length();
    if (length === 0) return 0;
    const end = nextEye.copy(eye).addScaledVector(step, SOON_MS.at(-1)! / clock.delta) as Vector3;
    const wall = PhysicsMgr.instance.rayCastFromTo(eye, end, CollisionGroup.AllWall, CollisionGroup.Obstacle);
    return wall.succeeded ? Math.max(0, eye.distanceTo(wall.point) - BODY) / length : Infinity;
  }

  /** The first place on the way to the free one at which the lens doesn't stand in something. */
  private glide(eye: Vector3, from: number, free: number, transform: Transform): number {
    for (let share = from; share > free; share -= HOP) if (isFree(eye, nextLens.copy(eye).addScaledVector(back, share) as Vector3, transform)) return share;
    return Math.min(from, free);
  }
}

/** Of so much of the way back, how much leaves the face in sight: over what is low one looks from nearer. */
function faceSeen(eye: Vector3, face: Vector3, way: Vector3, most: number): number {
  let share = most;
  for (let i = 0; i < FACE_TRIES; i++) {
    const seen = freeShare(face, nextLens.copy(eye).addScaledVector(way, share).setY(eye.y + way.y * share - EDGE) as Vector3);
    if (seen >= 1) break;
    share *= Math.max(0, seen);
  }
  return share;
}
