import { readFile } from 'node:fs/promises';
import { expect, it } from 'vitest';
import { readModel, type Model } from '../../src/engine/scene/Model.ts';
import { packModel } from './packModel.ts';

/** All triangles as text: the corners with their attributes, in an order that doesn't depend on which corner comes first. */
function triangles({ meshes }: Model): string[] {
  return meshes.flatMap(({ renderer }) => {
    const { index, attributes } = renderer.mesh!.geometry;
    const known = Object.keys(attributes).sort().map(name => attributes[name]!);
    const corner = (at: number) => known.flatMap(each => Array.from({ length: each.itemSize }, (_, i) => each.getComponent(index!.getX(at), i))).join();
    return Array.from({ length: index!.count / 3 }, (_, i) => {
      const [a, b, c] = [0, 1, 2].map(k => corner(i * 3 + k));
      return [[a, b, c], [b, c, a], [c, a, b]].map(each => each.join(' ')).sort()[0]!;
    });
  });
}

const read = (glb: Buffer) => readModel(new Uint8Array(glb).buffer);

it.each(['xinshou', 'r_1001_1', 'hider_clips'])('a packed model has the same content and is not larger: %s', async name => {
  const plain = await readFile(`public/scene/Conventional/${name}.glb`);
  const packed = await packModel(plain);
  const [before, after] = [await read(plain), await read(packed)];
  const wanted = triangles(before);
  expect(triangles(after).filter((triangle, i) => triangle !== wanted[i])).toHaveLength(0);
  expect(after.clips).toEqual(before.clips);
  expect(packed.length).toBeLessThanOrEqual(plain.length);
});
