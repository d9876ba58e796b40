import type { Vector3 as BaseVector } from 'three';
import { Euler, Matrix4, Quaternion as Base, MathUtils } from 'three';
import { onGrid } from './onGrid.ts';

/** The order of rotation: yaw, then pitch, then roll. So yaw angles can simply be added. */
export const EULER_ORDER = 'YXZ';

const STEPS = 2 ** 24;

const matrix = new Matrix4();
const euler = new Euler(0, 0, 0, EULER_ORDER);

/** A rotation. Static methods write the result to `out` and return it. */
export class Quaternion extends Base {
  /** The rotation that points −z from `from` to `to`. If both are equal, `out` isn't changed. */
  static lookAt(from: BaseVector, to: BaseVector, up: BaseVector, out: Quaternion): Quaternion {
    if (from.distanceToSquared(to) < 1e-12) return out;
    return out.setFromRotationMatrix(matrix.lookAt(from, to, up));
  }

  /** Interpolates along the shorter way. The result is normalised. */
  static lerp(a: Base, b: Base, share: number, out: Quaternion): Quaternion {
    const sign = a.dot(b) < 0 ? -1 : 1;
    const rest = 1 - share;
    const other = share * sign;
    out.set(a.x * rest + b.x * other, a.y * rest + b.y * other, a.z * rest + b.z * other, a.w * rest + b.w * other);
    return out.normalize();
  }

  /** From angles in degrees. */
  static fromEuler(yaw: number, pitch: number, roll: number, out: Quaternion): Quaternion {
    euler.set(MathUtils.degToRad(pitch), MathUtils.degToRad(yaw), MathUtils.degToRad(roll), EULER_ORDER);
    const { x, y, z, w } = out.setFromEuler(euler);
    return out.set(onGrid(x, STEPS), onGrid(y, STEPS), onGrid(z, STEPS), onGrid(w, STEPS)).normalize();
  }
}
