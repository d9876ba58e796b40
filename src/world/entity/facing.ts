import { Quaternion } from '../../engine/math/Quaternion.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Transform } from '../../engine/scene/Transform.ts';
import { easeOfFrame } from '../../engine/time/frames.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';

/** Share of the remaining angle that a figure usually turns in one frame. */
export const TURN = 0.18;

const CENTRE = new Vector3();
const ahead = new Vector3();
const goal = new Quaternion();

/** The direction in which a figure looks and walks. Models face +z, while a node's forward is −z. */
export function faceDirection(transform: Transform, out: Vector3): Vector3 {
  return transform.getForward(out).negate();
}

/** Turns an upright figure toward a direction on the ground, by a share of the angle per frame. Does nothing if the direction is zero. */
export function turnToward(transform: Transform, x: number, z: number, share = 1): void {
  if (Math.abs(x) < 1e-6 && Math.abs(z) < 1e-6) return;
  // `lookAt` points the node's −z at the target.
  Quaternion.lookAt(ahead.set(x, 0, z), CENTRE, Utils3D.UpV3, goal);
  transform.rotation = Quaternion.lerp(transform.rotation, goal, easeOfFrame(share), goal);
}

/** Turns an upright figure toward a point, by a share of the angle per frame. */
export function turnTo(transform: Transform, { x, z }: Vector3, share = 1): void {
  const { position } = transform;
  turnToward(transform, x - position.x, z - position.z, share);
}
