import { DEGREE } from '../math/degree.ts';
import { Vector3 } from '../math/Vector3.ts';
import type { CameraView } from './CameraView.ts';
import type { SpriteRecord } from './PrefabRecord.ts';
import type { Transform } from './Transform.ts';

export type FacingKind = NonNullable<SpriteRecord['facing']>;

/** The orientation of a flat picture: two unit vectors along its edges. */
export class Facing {
  readonly right = new Vector3();
  readonly above = new Vector3();

  /** camera: faces the camera completely; upright: faces it but stays vertical; ground: lies flat; fixed: has the node's rotation. */
  set(kind: FacingKind, view: CameraView, node: Transform): this {
    const { right, above } = this;
    if (kind === 'camera') {
      right.copy(view.right);
      above.copy(view.up);
    } else if (kind === 'upright') {
      above.set(0, 1, 0);
      right.set(view.right.x, 0, view.right.z).normalize();
    } else if (kind === 'ground') {
      node.getRight(right);
      right.setY(0).normalize();
      above.set(right.z, 0, -right.x);
    } else {
      node.getRight(right);
      node.getUp(above);
    }
    return this;
  }

  /** Rotates the picture in its own plane. */
  turn(degrees: number): this {
    if (degrees === 0) return this;
    const { right, above } = this;
    const angle = degrees * DEGREE;
    const cos = Math.cos(angle);
    const sin = Math.sin(angle);
    was.copy(right);
    right.multiplyScalar(cos).addScaledVector(above, sin);
    above.multiplyScalar(cos).addScaledVector(was, -sin);
    return this;
  }
}

const was = new Vector3();
