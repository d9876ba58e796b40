import { pool } from '../../engine/core/pool.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { Vector3Ex } from '../../shell/three/Vector3Ex.ts';
import type { PathMsg } from './PathMsg.ts';

export enum FindPathType {
  /** Between two moving nodes. Their positions are read when the search runs, not when it was requested. */
  Dynamic,
  /** Between two points. */
  Static,
  /** From a moving thing to a point. */
  DynamicStart,
}

/** A path search that waits in the queue. */
export class FindPathOrder {
  static readonly ClassName = 'FindPathOrder';

  type = FindPathType.Static;
  readonly originVec = Vector3Ex.create();
  readonly targetVec = Vector3Ex.create();
  sp1: Node3D | null = null;
  sp2: Node3D | null = null;
  resolve!: (path: PathMsg) => void;

  static create(): FindPathOrder {
    return pool.create(FindPathOrder.ClassName, () => new FindPathOrder());
  }

  recover(): void {
    this.originVec.set(0, 0, 0);
    this.targetVec.set(0, 0, 0);
    this.sp1 = this.sp2 = null;
    pool.give(FindPathOrder.ClassName, this);
  }
}
