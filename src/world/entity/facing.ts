import { Quaternion } from '../../engine/math/Quaternion.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Transform } from '../../engine/scene/Transform.ts';
import { easeOfFrame } from '../../engine/time/frames.ts';

/** Nobody turns at once: mostly by this share of the way in a frame. */
export const TURN = 0.18;

const UP = new Vector3(0, 1, 0);
const CENTRE = new Vector3();
const ahead = new Vector3();
const goal = new Quaternion();

/** The way a figure looks and walks. A model's face is at its +z, and a node's forward is its −z. */
export function faceDirection(transform: Transform, out: Vector3): Vector3 {
  return transform.getForward(out).negate();
}

/** Turns a figure on its feet by a share of the way, told for one frame, toward a direction on the ground. No direction, no turn. */
export function turnToward(transform: Transform, x: number, z: number, share = 1): void {
  if (Math.abs(x) < 1e-6 && Math.abs(z) < 1e-6) return;
  // What `lookAt` turns to the target is the −z.
  Quaternion.lookAt(ahead.set(x, 0, z), CENTRE, UP, goal);
  transform.rotation = Quaternion.lerp(transform.rotation, goal, easeOfFrame(share), goal);
}

/** Turns a figure on its feet by a share of the way toward a point. */
export function turnTo(transform: Transform, { x, z }: Vector3, share = 1): void {
  const { position } = transform;
  turnToward(transform, x - position.x, z - position.z, share);
}
