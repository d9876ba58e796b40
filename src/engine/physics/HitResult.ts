import { Vector3 } from '../math/Vector3.ts';
import type { Collider } from './Collider.ts';

/** What a ray met first. One result serves any number of casts. */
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
