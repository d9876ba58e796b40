import { BufferGeometry, Sphere, Vector3 } from 'three';
import { expect, it } from 'vitest';
import { MeshData } from './MeshData.ts';

const ball = () => {
  const geometry = new BufferGeometry();
  geometry.boundingSphere = new Sphere(new Vector3(), 1);
  return geometry;
};

it('uses the simpler mesh at a distance, without switching back and forth at the limit', () => {
  const [near, far] = [ball(), ball()];
  const mesh = new MeshData(near, far);
  const shares = [1, 0.33, 0.31, 0.33, 0.31, 0.35];
  let drawn = near;
  expect(shares.map(share => (drawn = mesh.seenAt(share, drawn)) === far)).toEqual([false, false, true, true, true, false]);
  expect(new MeshData(near).seenAt(0.01, near)).toBe(near);
});
