import { expect, it } from 'vitest';
import { Box } from './Box.ts';
import { Label } from './Label.ts';
import type { Node2D } from './Node2D.ts';

function boxIn(parent: Node2D, props: Partial<Box>): Box {
  return parent.addChild(Object.assign(new Box(), { width: 100, height: 50 }, props));
}

const frame = () => new Box().size(1000, 750);

it.each<[string, Partial<Box>, { x?: number; y?: number; width?: number; scaleX?: number }]>([
  ['left', { left: 30 }, { x: 30 }],
  ['right', { right: 30 }, { x: 1170 }],
  ['distances from both edges stretch it', { left: 30, right: 50 }, { x: 30, width: 1220 }],
  ['centre', { centerX: 10 }, { x: 610 }],
  ['bottom', { bottom: 19 }, { y: 681 }],
  ["an anchor changes the origin, not the node's position", { right: 30, anchorX: 0.5 }, { x: 1220 }],
  ['the scale is included', { right: 30, scaleX: 2 }, { x: 1070 }],
  ['a mirrored node keeps its distances', { left: 30, scaleX: -1 }, { x: 130 }],
  ['stretched and scaled down', { left: 0, right: 0, scaleX: 0.5 }, { x: 0, width: 2600 }],
  ['a background is scaled up', { width: 1040, centerX: 0, fillsWidth: true }, { scaleX: 1.25, x: 0 }],
  ['a background that is wide enough is not', { width: 1400, centerX: 0, fillsWidth: true }, { x: -50, scaleX: 1 }],
])("follows its parent's size: %s", (_case, offsets, expected) => {
  const parent = frame();
  const box = boxIn(parent, offsets);
  parent.width = 1300;
  expect(box).toMatchObject(expected);
});

it('follows a stretched parent, and can be attached to another edge', () => {
  const root = frame();
  const middle = boxIn(root, { left: 0, right: 0 });
  const leaf = boxIn(middle, { right: 10 });
  root.width = 500;
  expect(leaf.x).toBe(390);
  leaf.right = NaN;
  leaf.left = 7;
  expect(leaf.x).toBe(7);
});

it('keeps a text centred when its length changes', () => {
  const label = frame().addChild(Object.assign(new Label('一'), { fontSize: 20, centerX: 0 }));
  label.text = '一二三';
  expect([label.width, label.x]).toEqual([60, 470]);
});

it('converts points through turned, scaled and anchored parents, and back', () => {
  const stage = frame();
  const parent = boxIn(stage, { x: 100, y: 100, rotation: 90, scaleX: 2, scaleY: 2 });
  const child = boxIn(parent, { x: 10, y: 5, anchorX: 0.5, anchorY: 0.5, skewX: 20 });
  const point = child.localToGlobal({ x: 50, y: 25 });
  expect(point.x).toBeCloseTo(90);
  expect(point.y).toBeCloseTo(120);
  const back = child.globalToLocal(child.localToGlobal({ x: 3, y: 44 }));
  expect(back.x).toBeCloseTo(3);
  expect(back.y).toBeCloseTo(44);
});

it('a box without a size is as large as its children', () => {
  const box = new Box();
  boxIn(box, { x: 20, y: 5 });
  const label = box.addChild(Object.assign(new Label('一'), { fontSize: 10, x: 200 }));
  expect([box.width, box.height]).toEqual([210, 55]);
  label.text = '一二';
  expect(box.width).toBe(220);
});
