import { Euler, MathUtils, type Quaternion as Base } from 'three';
import { onGrid } from '../math/onGrid.ts';
import { EULER_ORDER, Quaternion } from '../math/Quaternion.ts';
import { Vector3 } from '../math/Vector3.ts';

const STEPS_A_DEGREE = 2 ** 16;

const euler = new Euler(0, 0, 0, EULER_ORDER);
const inDegrees = (radians: number) => onGrid(MathUtils.radToDeg(radians), STEPS_A_DEGREE);

/** Remembers the Euler angles that a rotation was set with, so that −540 is read as −540 and not as 180. */
export class EulerMemory {
  private readonly angles = new Vector3();
  private readonly rotation = new Quaternion();
  private readonly given = new Vector3();

  write(angles: Vector3, rotation: Quaternion): void {
    this.angles.copy(angles);
    Quaternion.fromEuler(angles.y, angles.x, angles.z, rotation);
    this.rotation.copy(rotation);
  }

  read(rotation: Base): Vector3 {
    if (!this.isRemembered(rotation)) {
      this.rotation.copy(rotation);
      euler.setFromQuaternion(rotation, EULER_ORDER);
      this.angles.set(inDegrees(euler.x), inDegrees(euler.y), inDegrees(euler.z));
    }
    return this.given.copy(this.angles);
  }

  copy(other: EulerMemory): void {
    this.angles.copy(other.angles);
    this.rotation.copy(other.rotation);
  }

  /** A world rotation that is read back may differ in the last digits. */
  private isRemembered(rotation: Base): boolean {
    return 1 - Math.abs(this.rotation.dot(rotation)) < 1e-13;
  }
}
