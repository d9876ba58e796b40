import { Vector3, type BufferGeometry, type Matrix4 } from 'three';
import type { MeshData } from './MeshData.ts';

/** The directions in which the outermost vertices are searched. */
const WAYS = [-1, 0, 1].flatMap(x => [-1, 0, 1].flatMap(y => [-1, 0, 1].map(z => new Vector3(x, y, z)))).filter(way => Math.abs(way.lengthSq() - 2) > 0.5);
/** Smaller things, such as fingers, throw no shadow of their own. */
const SMALL = 0.17;

const shapes = new WeakMap<BufferGeometry, (Float32Array | null)[]>();

/** For each bone, the outermost vertices of the mesh that it moves, in the bone's space. Null if that part is too small. */
export function boneShapes({ geometry }: MeshData, inverses: readonly Matrix4[]): readonly (Float32Array | null)[] {
  let found = shapes.get(geometry);
  if (!found) shapes.set(geometry, (found = outermost(geometry, inverses)));
  return found;
}

function outermost(geometry: BufferGeometry, inverses: readonly Matrix4[]): (Float32Array | null)[] {
  const places = geometry.getAttribute('position');
  const bones = geometry.getAttribute('skinIndex');
  const weights = geometry.getAttribute('skinWeight');
  const held: Vector3[][] = inverses.map(() => []);
  for (let i = 0; i < places.count; i++) {
    for (let k = 0; k < 4; k++) {
      const bone = bones.getComponent(i, k);
      if (weights.getComponent(i, k) > 0.3) held[bone]!.push(new Vector3().fromBufferAttribute(places, i).applyMatrix4(inverses[bone]!));
    }
  }
  return held.map(corners => {
    if (corners.length < 4) return null;
    const far = WAYS.map(way => corners.reduce((a, b) => (b.dot(way) > a.dot(way) ? b : a)));
    const isSmall = far.every(a => far.every(b => a.distanceTo(b) < SMALL));
    return isSmall ? null : Float32Array.from(far.flatMap(corner => corner.toArray()));
  });
}
