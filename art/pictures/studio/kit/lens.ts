import { PerspectiveCamera, Vector3 } from 'three';
import { Color } from '../../../../src/engine/math/Color.ts';
import { DEGREE } from '../../../../src/engine/math/degree.ts';
import { Camera } from '../../../../src/engine/scene/Camera.ts';
import { Node3D } from '../../../../src/engine/scene/Node3D.ts';
import { bring, vector, type Place } from './stage.ts';

const NIGHT = new Color(0.01, 0.012, 0.03);

const eye = bring(new Node3D('studio'));
export const camera = eye.addComponent(Camera);

/** The size of the current picture in pixels. */
const size = { width: 0, height: 0 };

export function setSize(width: number, height: number): void {
  Object.assign(size, { width, height });
}

/**
 * Points the camera at a position. The field of view is vertical, in degrees. Objects closer than the near plane aren't
 * drawn.
 */
export function look(from: Place, to: Place, fieldOfView: number, nearPlane = 0.08): void {
  Object.assign(camera, { fieldOfView, nearPlane, clearance: 0, clearColor: NIGHT });
  eye.transform.position = vector(from);
  eye.transform.lookAt(vector(to), new Vector3(0, 1, 0));
}

/** Points the camera in a direction: degrees east of north, and degrees up. */
export function lookNorth(from: Place, east: number, up: number, fieldOfView: number, nearPlane?: number): void {
  const [a, b] = [east * DEGREE, up * DEGREE];
  look(from, [from[0] + Math.sin(a) * 10, from[1] + Math.tan(b) * 10, from[2] + Math.cos(a) * 10], fieldOfView, nearPlane);
}

export function lens(): PerspectiveCamera {
  const shaped = new PerspectiveCamera().copy(camera.focus(), false);
  shaped.aspect = size.width / size.height;
  shaped.updateProjectionMatrix();
  return shaped;
}

/** The position in the scene that is visible at this pixel, at this distance. */
export function place(x: number, y: number, metres: number): [number, number, number] {
  const shaped = lens();
  const way = new Vector3((x / size.width) * 2 - 1, 1 - (y / size.height) * 2, 0.5).applyMatrix4(shaped.projectionMatrixInverse);
  return way.multiplyScalar(metres / -way.z).applyMatrix4(shaped.matrixWorld).toArray();
}

/** A position at this height, which is visible in this column of pixels at this distance. */
export function ground(x: number, metres: number, height = 0): [number, number, number] {
  const { transform } = eye;
  const ahead = transform.position.clone().addScaledVector(transform.getForward(new Vector3()).setY(0), 100);
  const [px, , pz] = place(x, seen(ahead.toArray())[1], metres);
  return [px, height, pz];
}

/** The pixel at which a position is visible, and its distance in metres. */
export function seen(at: Place): [x: number, y: number, metres: number] {
  const shaped = lens();
  const point = new Vector3(...at).applyMatrix4(shaped.matrixWorldInverse);
  const metres = -point.z;
  point.applyMatrix4(shaped.projectionMatrix);
  return [(point.x / 2 + 0.5) * size.width, (0.5 - point.y / 2) * size.height, metres];
}
