import { pool } from '../../engine/core/pool.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';

/** A vector from a pool, for records that keep points and directions. */
export class Vector3Ex extends Vector3 {
  static readonly ClassName = 'Vector3Ex';
  /** Constants: never change them. */
  static readonly UP = new Vector3(0, 1, 0);
  static readonly DOWN = new Vector3(0, -1, 0);
  static readonly FORWARD = new Vector3(0, 0, 1);
  /** A temporary vector. Other functions use it too, so read the result before calling anything else. */
  static tempV3 = new Vector3();

  static create(): Vector3Ex {
    return pool.create(Vector3Ex.ClassName, () => new Vector3Ex());
  }

  /** Returns the vector to the pool. A second call does nothing. */
  recover(): void {
    this.set(0, 0, 0);
    pool.give(Vector3Ex.ClassName, this);
  }
}
