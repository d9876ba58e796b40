import { Vector3, Vector4, type Object3D } from 'three';

/** Values of a single object, which may share its material with others. */
export class ObjectLook {
  /** The light at the object's position from +x −x +y −y +z −z. */
  readonly light = Array.from({ length: 6 }, () => new Vector3(1, 1, 1));

  constructor(
    /** Multiplies colour and alpha. */
    readonly tint = new Vector4(1, 1, 1, 1),
  ) {}
}

export const PLAIN = new ObjectLook();
const looks = new WeakMap<Object3D, ObjectLook>();

export function setLook(object: Object3D, look: ObjectLook): void {
  looks.set(object, look);
}

export function lookOf(object: Object3D): ObjectLook {
  return looks.get(object) ?? PLAIN;
}
