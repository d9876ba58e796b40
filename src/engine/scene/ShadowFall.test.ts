import { BoxGeometry, Matrix4, Vector3 } from 'three';
import { expect, it } from 'vitest';
import { FigureShadow } from './FigureShadow.ts';
import { MeshData } from './MeshData.ts';
import { Node3D } from './Node3D.ts';
import { ShadowCatcher } from './ShadowCatcher.ts';
import { ShadowFall } from './ShadowFall.ts';

/** Light from the west, half-way between horizontal and vertical. */
const LIGHT = [0, 1, 0.5, 0, 0, 0].map(strength => new Vector3(strength, strength, strength));
/** A pole of two metres. */
const POLE = Float32Array.from([-0.1, 0, -0.1, 0.1, 0, 0.1, -0.1, 2, 0.1, 0.1, 2, -0.1]);

/** The part of a box that the pole's shadow may touch, and the shadow's length. */
function fallOn(size: [number, number, number], middle: [number, number, number]) {
  const shadow = new FigureShadow();
  shadow.take(new Vector3(), [new Node3D()], [POLE], 0.2, LIGHT, 1);
  const fall = new ShadowFall().of(shadow);
  const met: Vector3[] = [];
  const box = new ShadowCatcher(new MeshData(new BoxGeometry(...size)), new Matrix4().setPosition(...middle));
  box.near(fall.space, (a, b, c) => met.push(...fall.on(a, b, c).map(corner => corner.clone())));
  const reach = (axis: 'x' | 'y') => met.map(corner => Math.round(corner[axis] * 1000) / 1000 + 0).sort((a, b) => a - b);
  return { x: reach('x'), y: reach('y'), walls: [...fall.wall.ends] };
}

it('lies on the ground, away from the light, with limited length', () => {
  const { x, y, walls } = fallOn([40, 1, 40], [0, -0.5, 0]);
  expect(new Set(y)).toEqual(new Set([0]));
  expect(x[0]).toBeGreaterThan(-1);
  expect(x.at(-1)).toBeGreaterThan(2);
  expect(x.at(-1)).toBeLessThan(3);
  expect(Math.min(...walls)).toBeGreaterThan(100);
});

it('continues up a wall, but not into the next room', () => {
  const { x, y, walls } = fallOn([0.2, 4, 6], [1.1, 2, 0]);
  expect(new Set(x)).toEqual(new Set([1]));
  expect(y.at(-1)).toBeGreaterThan(1);
  for (const wall of walls) expect(wall).toBeCloseTo(1.06);
});

it('continues through a door, but not through the wall next to it', () => {
  const { walls } = fallOn([0.2, 4, 6], [1.1, 2, 3]);
  const isEnding = walls.map(wall => wall < 2);
  expect(isEnding).toEqual(walls.map((_wall, line) => line >= walls.length / 2));
});

it.each<[string, [number, number, number]]>([
  ['on the floor under a gallery', [0, -6.5, 0]],
  ['on the side from which the light comes', [-22, -0.5, 0]],
])('is not seen %s', (_where, middle) => expect(fallOn([40, 1, 40], middle).x).toEqual([]));
