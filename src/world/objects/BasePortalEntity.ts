import { timer } from '../../engine/time/timer.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import type { Place } from '../../services/config/rows/maps.ts';
import { Vector3Ex } from '../../shell/three/Vector3Ex.ts';

/** The grail that opens the gate. */
export class BasePortalEntity {
  _index!: number;
  /** The distance from which it can be used. */
  radius = 0;
  /** The square of `radius`. */
  radiusSqua = 0;
  checkPos: Vector3Ex | null = Vector3Ex.create();
  sp: Node3D | null = null;
  enterPointCfg!: Place;

  recover(): void {
    timer.clearAll(this);
    this.checkPos?.recover();
    this.checkPos = null;
    this.sp = null;
  }
}
