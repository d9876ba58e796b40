import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { random } from '../../engine/core/random.ts';
import { engine } from '../../engine/Engine.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Prefab } from '../../engine/scene/Prefab.ts';
import type { Scene3D } from '../../engine/scene/Scene3D.ts';
import { freshEngine } from '../../engine/testing.ts';
import { FRAME_MS } from '../../engine/time/frames.ts';
import type { RoleRow } from '../../services/config/rows/characters.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { CollisionGroup } from '../../world/rays/CollisionGroup.ts';
import { castGround } from '../../world/rays/ground.ts';
import { PhysicsMgr } from '../../world/rays/PhysicsMgr.ts';
import { at, BareMatch, castle, forest, loadModel, loadTables } from '../../world/testing.ts';
import { PrioritySelector } from '../../world/tree/PrioritySelector.ts';
import { PlayerIdleAction } from './PlayerIdleAction.ts';
import { RockerIdleCondition } from './RockerIdleCondition.ts';
import { RockerInputCondition } from './RockerInputCondition.ts';
import { RoleMoveByRockerAction } from './RoleMoveByRockerAction.ts';

let scene: Scene3D;
let model: Prefab;
let match: BareMatch;
let hider: BaseRoleEntity;

beforeAll(async () => {
  await loadTables();
  scene = await castle();
  model = await loadModel('r_1001_1');
});
beforeEach(() => {
  freshEngine();
  walkIn(scene);
  return () => hider.sp.removeSelf();
});

function walkIn(map: Scene3D): void {
  match = new BareMatch(map);
  const root = new PrioritySelector();
  root.addChild(new RoleMoveByRockerAction(new RockerInputCondition()));
  root.addChild(new PlayerIdleAction(new RockerIdleCondition()));
  hider = match.addPlayer(1001, { model: model.instantiate(), tree: () => root });
}

/** Pushes the stick for one frame. With the camera at 0, 180 leads to −z and 90 to +x. */
function push(from: Vector3, degrees: number, { strength = 1, ms = 16.66 } = {}): Vector3 {
  const { transform } = hider.sp;
  transform.position = from;
  Object.assign(match.keyBoardInput, { rockerDeg: degrees, rockerPer: strength });
  engine.step(ms);
  hider.bttree.update();
  return transform.position.clone().sub(from);
}

const FREE = at(0, 0, 8);
/** The hall's south wall is at z = −1.4. */
const AT_WALL = at(5, 0, -1.1);
/** The length of a step in a sixtieth of a second. */
const step = () => (hider.roleData.cfg as RoleRow).walkSpeed * 0.0166;

describe('one frame of the stick', () => {
  it.each([
    ['moves the figure by one step', {}, 1],
    ['pushed half way', { strength: 0.5 }, 0.5],
    ['in a slow frame', { ms: 33.32 }, 2],
    ['in a very slow frame', { ms: 200 }, 2],
  ])('%s', (_case, how, steps) => {
    const moved = push(FREE, 180, how);
    expect(moved.z).toBeCloseTo(-steps * step(), 3);
    expect(moved.x).toBeCloseTo(0);
  });

  it('moves relative to the camera, and slows down at once when sneaking', () => {
    match.keyBoardInput.cameraRtY = 90;
    match.keyBoardInput.click_SneakBtn = true;
    expect(push(FREE, 180).x).toBeCloseTo(-2.1 * 0.0166, 3);
    expect([hider.curAniName, hider.stateSystem.isSneak]).toEqual(['slip', true]);
  });

  it('slides along walls, slower at steeper angles', () => {
    const slant = push(AT_WALL, 180 - 30);
    expect(slant.x).toBeCloseTo(step() / 2, 3);
    expect(slant.z).toBeCloseTo(0);
    expect(push(AT_WALL, 180).length()).toBeCloseTo(0);
  });

  it.each([
    ['ahead', at(0.2, 0, 7.6), true],
    ['behind', at(0.2, 0, 8.4), false],
  ])('leads around a figure only if it is in front: %s', (_case, there, isAvoided) => {
    const other = match.add();
    other.sp.transform.position = there;
    hider.addOverLap(other._globalIndex);
    expect(push(FREE, 180).x < -0.05).toBe(isAvoided);
    other.sp.removeSelf();
  });
});

it('stops in the frame in which the joystick is released', () => {
  push(FREE, 180);
  expect([hider.curAniName, hider.stateSystem.isMove]).toEqual(['run', true]);
  expect(push(FREE, 180, { strength: 0 }).length()).toBe(0);
  expect([hider.curAniName, hider.stateSystem.isMove]).toEqual(['stand', false]);
});

it.each([
  ['castle', castle, at(0, 0, 5)],
  ['forest', forest, at(-53.4, 15.05, 59.7)],
])('steered through the %s at random for half an hour, a hider stays on the floor, passes no wall and is never caught', async (_name, map, start) => {
  hider.sp.removeSelf();
  walkIn(await map());
  const { transform } = hider.sp;
  const input = match.keyBoardInput;
  const [last, now] = [start.clone(), new Vector3()];
  const faults = new Set<string>();
  const tell = (what: string) => faults.add(`${what} at ${transform.position.toArray().map(n => n.toFixed(1)).join(' ')}`);
  let turnAt = 0;
  let stillFor = 0;
  transform.position = last;
  match.start();
  input.rockerPer = 1;
  for (let frame = 0; frame < 30 * 60 * 60; frame++) {
    if (frame === turnAt) {
      input.rockerDeg = random.int(0, 359);
      turnAt += random.int(1, 300);
    }
    engine.step(FRAME_MS);
    now.copy(transform.position);
    stillFor = now.distanceTo(last) < 0.001 ? stillFor + 1 : 0;
    if (stillFor === 60 && waysOut(input.rockerDeg) < 2) tell('caught');
    if (!castGround(now.x, now.y, now.z).succeeded) tell('off the floor');
    last.y += 0.4;
    now.y += 0.4;
    if (PhysicsMgr.instance.rayCastFromTo(last, now, CollisionGroup.AllWall, CollisionGroup.Obstacle).succeeded) tell('through a wall');
    last.copy(transform.position);
  }
  match.stop();
  expect([...faults]).toEqual([]);
});

/** Counts in how many of eight directions the hider can walk from here. */
function waysOut(degrees: number): number {
  const here = hider.sp.transform.position.clone();
  let ways = 0;
  for (let turn = 0; turn < 8; turn++) {
    match.keyBoardInput.rockerDeg = turn * 45;
    hider.bttree.update();
    if (hider.sp.transform.position.distanceTo(here) > 0.01) ways++;
    hider.sp.transform.position = here;
  }
  match.keyBoardInput.rockerDeg = degrees;
  return ways;
}
