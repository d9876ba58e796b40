import { expect, it } from 'vitest';
import { Vector3 } from '../math/Vector3.ts';
import { Node3D } from './Node3D.ts';
import type { RoomRecord } from './PrefabRecord.ts';
import { Rooms } from './Rooms.ts';

/** A hall and an attic next to each other, each ten metres wide, and a cellar that can't be seen from either. */
const records: RoomRecord[] = ['hall', 'attic', 'cellar'].map((path, i) => ({ path, boxes: [[[i * 10, 0, 0], [i * 10 + 10, 5, 10]]], sees: i === 2 ? [] : [0, 1] }));

const building = new Node3D('building');
for (const { path } of records) building.addChild(new Node3D(path));
const thing = (x: number, parent: Node3D | null, canBeHiddenByWalls = true) => {
  const owner = new Node3D('thing');
  parent?.addChild(owner);
  owner.transform.position = new Vector3(x, 1, 5);
  return { owner, canBeHiddenByWalls };
};
const [hall, , cellar] = building.children;

it.each([
  ['a wall of a visible room', thing(5, hall!), 15, false],
  ['a wall of a hidden room', thing(5, hall!), 25, true],
  ['a crystal in a visible room', thing(5, null), 15, false],
  ['a crystal behind walls', thing(25, null), 5, true],
  ['a figure behind walls, because it could come out', thing(25, null, false), 5, false],
  ['the light of all windows, which belongs to no room', thing(25, building), 5, false],
  ['everything, if the camera is outside', thing(5, cellar!), 50, false],
])('%s', (_case, it, eye, isHidden) => {
  const rooms = new Rooms(records, path => building.children.find(({ name }) => name === path) ?? null);
  rooms.lookFrom(new Vector3(eye, 2, 5));
  expect(rooms.hides(it)).toBe(isHidden);
});
