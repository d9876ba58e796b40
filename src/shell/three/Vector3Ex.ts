import { pool } from '../../engine/core/pool.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';

/** A vector from a pool, for records that keep points and directions. */
export class Vector3Ex extends Vector3 {
  static readonly ClassName = 'Vector3Ex';
  /** Never written. */
  static readonly UP = new Vector3(0, 1, 0);
  static readonly DOWN = new Vector3(0, -1, 0);
  static readonly FORWARD = new Vector3(0, 0, 1);
  /** For a few lines of code: whoever calls something else finds it changed. */
  static tempV3 = new Vector3();

  static create(): Vector3Ex {
    return pool.create(Vector3Ex.ClassName, () => new Vector3Ex());
  }

  /** Gives it back; a second time does nothing. */
  recover(): void {
    this.set(0, 0, 0);
    pool.give(Vector3Ex.ClassName, this);
  }
}
