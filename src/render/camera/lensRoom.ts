import type { HitResult } from '../../engine/physics/HitResult.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Transform } from '../../engine/scene/Transform.ts';
import { CollisionGroup } from '../../world/rays/CollisionGroup.ts';
import { PhysicsMgr } from '../../world/rays/PhysicsMgr.ts';

/** The minimum distance between the lens and every surface, so that its near plane doesn't cut into one. */
export const CLEARANCE = 0.2;
/** Limits the clearance along the ray: at a wall almost parallel to it, that would be endless. */
const LEAST_SLANT = 0.25;
/** The distance of the near plane, with a small margin. */
const NEAR = 0.11;
/** Half the width of the near plane, with a small margin. */
const NEAR_WIDTH = 0.115;
const NEAR_HEIGHT = 0.07;
/** The lens's centre and corners. */
const LENS = [[0, 0], [-1, -1], [-1, 1], [1, -1], [1, 1]] as const;

const right = new Vector3();
const up = new Vector3();
const point = new Vector3();

/** The free share of the way from the eye to the lens and its corners; 1 is all of it. `transform` gives the lens's axes. */
export function lensRoom(eye: Vector3, lens: Vector3, transform: Transform): number {
  transform.getRight(right).multiplyScalar(CLEARANCE);
  transform.getUp(up).multiplyScalar(CLEARANCE);
  const free = LENS.map(([x, y]) => freeShare(eye, point.copy(lens).addScaledVector(right, x).addScaledVector(up, y)));
  return Math.max(0, Math.min(...free));
}

/** The free share of the way from the eye to a single point. With `onlyWalls`, furniture doesn't count. */
export function freeShare(eye: Vector3, end: Vector3, onlyWalls = false): number {
  const { ray } = PhysicsMgr.instance;
  const { AllWall, NavMesh, CameraWall1, Obstacle } = CollisionGroup;
  const length = end.distanceTo(eye);
  ray.origin.copy(eye);
  ray.direction.subVectors(end, eye).normalize();
  const hit = PhysicsMgr.instance.rayCastSync(AllWall | NavMesh, CameraWall1 | (onlyWalls ? 0 : Obstacle) | NavMesh, length + CLEARANCE / LEAST_SLANT);
  if (!hit.succeeded) return 1;
  const slant = Math.max(LEAST_SLANT, -hit.normal.dot(ray.direction));
  return Math.min(1, (eye.distanceTo(hit.point) - CLEARANCE / slant) / length);
}

/**
 * Whether there's space for the lens at this position. It may be in front of or behind an obstacle, but not inside it.
 */
export function isFree(eye: Vector3, lens: Vector3, transform: Transform): boolean {
  if (firstHit(eye, lens).succeeded) {
    const back = firstHit(lens, eye);
    if (!back.succeeded || lens.distanceTo(back.point) < NEAR) return false;
  }
  transform.getRight(right).multiplyScalar(NEAR_WIDTH);
  transform.getUp(up).multiplyScalar(NEAR_HEIGHT);
  return LENS.every(([x, y]) => !firstHit(lens, transform.getForward(point).multiplyScalar(NEAR).add(lens).addScaledVector(right, x).addScaledVector(up, y)).succeeded);
}

/** How far the lens can rise above the eye before it meets something, at most `rise`. */
export function headroom(eye: Vector3, rise: number): number {
  const hit = firstHit(eye, point.copy(eye).setY(eye.y + rise + CLEARANCE));
  return hit.succeeded ? Math.max(0, hit.point.y - CLEARANCE - eye.y) : rise;
}

/** The first wall or obstacle between these points. */
export function firstHit(from: Vector3, to: Vector3): HitResult {
  const { AllWall, CameraWall1, Obstacle } = CollisionGroup;
  return PhysicsMgr.instance.rayCastFromTo(from, to, AllWall, CameraWall1 | Obstacle);
}
