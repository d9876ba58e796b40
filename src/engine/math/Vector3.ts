import { Vector3 as Base } from 'three';

/** A point or a direction. Static methods write the result to `out` and return it, so that no objects are allocated in frame loops. */
export class Vector3 extends Base {
  static add(a: Base, b: Base, out: Vector3): Vector3 {
    return out.addVectors(a, b);
  }

  static scale(a: Base, factor: number, out: Vector3): Vector3 {
    return out.copy(a).multiplyScalar(factor);
  }

  /** A vector without length stays zero. */
  static normalize(a: Base, out: Vector3): Vector3 {
    return out.copy(a).normalize();
  }

  static cross(a: Base, b: Base, out: Vector3): Vector3 {
    return out.crossVectors(a, b);
  }

  static lerp(a: Base, b: Base, share: number, out: Vector3): Vector3 {
    return out.lerpVectors(a, b, share);
  }

  static dot(a: Base, b: Base): number {
    return a.dot(b);
  }

  static distance(a: Base, b: Base): number {
    return a.distanceTo(b);
  }
}
