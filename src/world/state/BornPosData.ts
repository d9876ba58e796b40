import { pool } from '../../engine/core/pool.ts';
import { Vector3Ex } from '../../shell/three/Vector3Ex.ts';

/** Where a figure enters the match. */
export class BornPosData {
  static readonly ClassName = 'BornPosData';

  readonly pos = Vector3Ex.create();
  /** In degrees. */
  readonly rotation = Vector3Ex.create();

  static create(): BornPosData {
    const data = pool.create(BornPosData.ClassName, () => new BornPosData());
    data.pos.set(0, 0, 0);
    data.rotation.set(0, 0, 0);
    return data;
  }

  recover(): void {
    pool.give(BornPosData.ClassName, this);
  }
}
