import { Quaternion } from '../math/Quaternion.ts';
import type { ClipProperty } from './Clip.ts';
import { Drawable } from './Drawable.ts';
import type { Node3D } from './Node3D.ts';

type Kind = Exclude<ClipProperty, 'angles'>;

/** A node with a smaller scale counts as invisible. */
const GONE = 0.05;

const turn = new Quaternion();

/** A value that an animator changes, such as a bone's rotation or a door's position. */
export class AnimatedValue {
  /** The animation that changed it last. */
  movedBy: object | undefined;
  /** The value when no clip changes it. */
  private readonly rest: Float64Array;
  private readonly value: Float64Array;
  private readonly drawn: readonly Drawable[];

  constructor(
    readonly node: Node3D,
    readonly kind: Kind,
    rest?: Float64Array,
  ) {
    this.drawn = node.getComponents(Drawable);
    this.rest = rest ?? Float64Array.from(this.read());
    this.value = this.rest.slice();
  }

  copyFor(node: Node3D): AnimatedValue {
    return new AnimatedValue(node, this.kind, this.rest);
  }

  /** The node's height when no clip moves it. */
  get restHeight(): number {
    return this.rest[1]!;
  }

  /** Moves the value toward the one of a clip. Without `to` it returns to its initial value. */
  mix(to: ArrayLike<number> = this.rest, share = 1, factor = 1): void {
    const { value, kind } = this;
    // Things that appear or disappear switch halfway. If a mask were scaled gradually, it would be stuck in the face
    // until the end.
    if (kind === 'scale' && isGone(value) !== isGone(to)) {
      if (share >= 0.5) value.set(to);
      return;
    }
    // A quaternion and its negative are the same rotation. Choose the one that gives the shorter way.
    const sign = kind === 'rotation' && share < 1 && dot(value, to) < 0 ? -1 : 1;
    for (let i = 0; i < value.length; i++) value[i]! += (to[i]! * sign * factor - value[i]!) * share;
  }

  mixAngles(degrees: ArrayLike<number>, share: number): void {
    Quaternion.fromEuler(degrees[1]!, degrees[0]!, degrees[2]!, turn);
    quaternion[0] = turn.x;
    quaternion[1] = turn.y;
    quaternion[2] = turn.z;
    quaternion[3] = turn.w;
    this.mix(quaternion, share);
  }

  write(): void {
    const { node, value, drawn } = this;
    const { transform } = node;
    switch (this.kind) {
      case 'position':
        transform.localPosition.set(value[0]!, value[1]!, value[2]!);
        break;
      case 'rotation':
        transform.localRotation.set(value[0]!, value[1]!, value[2]!, value[3]!);
        break;
      case 'scale':
        transform.localScale.set(value[0]!, value[1]!, value[2]!);
        break;
      case 'opacity':
        for (const each of drawn) each.tint.w = value[0]!;
    }
  }

  private read(): number[] {
    const { transform } = this.node;
    switch (this.kind) {
      case 'position':
        return transform.localPosition.toArray();
      case 'rotation':
        return transform.localRotation.toArray();
      case 'scale':
        return transform.localScale.toArray();
      case 'opacity':
        return [this.drawn[0]?.tint.w ?? 1];
    }
  }
}

const quaternion = [0, 0, 0, 1];

const isGone = (scale: ArrayLike<number>) => scale[0]! < GONE;

const dot = (a: ArrayLike<number>, b: ArrayLike<number>) => a[0]! * b[0]! + a[1]! * b[1]! + a[2]! * b[2]! + a[3]! * b[3]!;
