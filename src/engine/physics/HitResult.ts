import { Vector3 } from '../math/Vector3.ts';
import type { Collider } from './Collider.ts';

/** The first hit of a ray. The object can be reused for any number of rays. */
export class HitResult {
  succeeded = false;
  readonly point = new Vector3();
  /** Of length 1, on the side from which the ray came. */
  readonly normal = new Vector3();
  collider: Collider | null = null;

  copy(other: HitResult): this {
    this.succeeded = other.succeeded;
    this.point.copy(other.point);
    this.normal.copy(other.normal);
    this.collider = other.collider;
    return this;
  }
}
