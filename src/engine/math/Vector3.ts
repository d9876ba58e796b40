import { Vector3 as Base } from 'three';

/** A point or a direction. Static methods write the result to `out` and return it, so that no objects are allocated in frame loops. */
export class Vector3 extends Base {
  /** A vector without length stays zero. */
  static normalize(a: Base, out: Vector3): Vector3 {
    return out.copy(a).normalize();
  }

  static distance(a: Base, b: Base): number {
    return a.distanceTo(b);
  }
}
