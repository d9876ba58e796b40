import { pool } from '../../engine/core/pool.ts';
import type { HitResult } from '../../engine/physics/HitResult.ts';
import { Vector3Ex } from '../../shell/three/Vector3Ex.ts';

/** A ray that waits in the queue. */
export class RayCastOrder {
  static readonly ClassName = 'RayCastOrder';

  readonly origin = Vector3Ex.create();
  readonly direction = Vector3Ex.create();
  collisonGroup!: number;
  collisonMask!: number;
  distance!: number;
  resolve!: (hit: HitResult) => void;

  static create(): RayCastOrder {
    return pool.create(RayCastOrder.ClassName, () => new RayCastOrder());
  }

  recover(): void {
    pool.give(RayCastOrder.ClassName, this);
  }
}
