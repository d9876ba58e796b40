import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { engine } from '../../engine/Engine.ts';
import { HitResult } from '../../engine/physics/HitResult.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { freshEngine } from '../../engine/testing.ts';
import { Vector3Ex } from '../../shell/three/Vector3Ex.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { faceDirection } from '../entity/facing.ts';
import { CollisionGroup } from '../rays/CollisionGroup.ts';
import { castGround, snapToGround } from '../rays/ground.ts';
import { PhysicsMgr } from '../rays/PhysicsMgr.ts';
import { at, BareMatch, castle, forest, loadTables } from '../testing.ts';
import { NavMeshMgr } from './NavMeshMgr.ts';
import { PathMsg } from './PathMsg.ts';
import { PathWalker } from './PathWalker.ts';

beforeAll(loadTables);
beforeEach(() => freshEngine());

const path = (...points: Vector3[]) => {
  const made = PathMsg.create();
  made.setPathPoints(points.map(point => Vector3Ex.create().copy(point)));
  return made;
};
const face = (entity: BaseRoleEntity) => faceDirection(entity.sp.transform, new Vector3());
const distanceBetween = (one: BaseRoleEntity, other: BaseRoleEntity) => place(one).distanceTo(place(other));
const place = (entity: BaseRoleEntity) => entity.sp.transform.position.clone();

/** One unit per frame of 16.66 ms. */
const FAST = -1;

/** Both walk the same paths: a hider with its own `PathWalker`, a hunter with the match's `bossMove`. */
describe.each(['hider', 'hunter'])('a %s on its way', kind => {
  let match: BareMatch;
  let figure: BaseRoleEntity;
  let step: (way: PathMsg, speed?: number, ms?: number) => void;
  const arrived = vi.fn();

  beforeEach(() => {
    arrived.mockClear();
    match = new BareMatch();
    figure = match.add(kind === 'hider' ? 1001 : 2001);
    const walker = new PathWalker(figure, match.allEntities);
    step = (way, speed = FAST, ms = 16.66) => {
      engine.step(ms);
      if (kind === 'hider') walker.step(way, speed);
      else match.bossMove(figure, way, { speed, onArrive: arrived });
    };
  });

  it('moves by time, but at most 33 ms per frame', () => {
    const way = path(at(0, 0, 0), at(0, 0, 50));
    step(way);
    expect(place(figure).z).toBeCloseTo(1);
    step(way, FAST, 33.33);
    step(way, FAST, 100);
    expect(place(figure).z).toBeCloseTo(5, 1);
  });

  it('passes each corner and ends at the last point', () => {
    const way = path(at(0, 0, 0), at(0, 0, 2.5), at(2.5, 0, 2.5));
    for (let frame = 0; frame < 10 && way.hasNext(); frame++) step(way);
    expect(way.hasNext()).toBe(false);
    expect(place(figure).distanceTo(at(2.5, 0, 2.5))).toBeLessThan(1);
    if (kind === 'hunter') expect(arrived).toHaveBeenCalledOnce();
  });

  it('turns towards the next section before it reaches the corner', () => {
    const way = path(at(0, 0, 0), at(0, 0, 3), at(3, 0, 3));
    while (place(figure).z < 2.4) step(way, -0.1);
    expect(face(figure).x).toBeCloseTo(0);
    step(way, -0.1);
    step(way, -0.1);
    expect(face(figure).x).toBeGreaterThan(0.05);
  });

  it.each([
    ['ahead: walks around him', at(0.2, 0, 0.5), true, 0],
    ['ahead, without floor next to him: walks on', at(0.2, 0, 0.5), false, null],
    ['ahead, next to a drop: walks on', at(0.2, 0, 0.5), false, -2],
    ['behind: walks on', at(0.2, 0, -0.5), false, 0],
    ['at the goal: walks on', at(0.2, 0, 5), false, 0],
    ['at the goal, slightly above the floor: walks on', at(0.2, -1, 5), false, 0],
  ])('somebody stands %s', (_case, there, isAvoided, floor) => {
    vi.spyOn(PhysicsMgr.instance, 'rayCastSync').mockImplementation(group =>
      Object.assign(new HitResult(), { succeeded: group === CollisionGroup.NavMesh && floor !== null, point: at(0, floor ?? 0, 0) }),
    );
    const other = match.add(1002);
    other.sp.transform.position = there;
    figure.addOverLap(other._globalIndex);
    step(path(at(0, 0, 0), at(0, 0, 5)), -0.5);
    expect(Math.abs(place(figure).x) > 0.1).toBe(isAvoided);
    vi.restoreAllMocks();
  });
});

describe('a towed hunter', () => {
  const tow = (way: PathMsg | null, height = 0) => {
    const match = new BareMatch();
    const [boss, robot] = [match.add(2001), match.add(5001)];
    boss.stateSystem.beTraction = true;
    boss.stateSystem.pullSpeed = 1;
    robot.sp.transform.position = at(10, height, 0);
    engine.step(16.66);
    match.bossMove(boss, way, { speed: FAST, puller: robot });
    return place(boss);
  };

  it('is pulled horizontally by the rope if it has no path', () => {
    const { x, y } = tow(null, 10);
    expect(x).toBeCloseTo(Math.SQRT1_2);
    expect(y).toBe(0);
  });

  it('follows its own path more slowly, and is pulled aside', () => {
    const { x, z } = tow(path(at(0, 0, 0), at(0, 0, 50)));
    expect(x).toBeCloseTo(1);
    expect(z).toBeGreaterThan(0);
    expect(z).toBeLessThan(1);
  });
});

it.each([
  ['castle', castle, '5_NavMesh'],
  ['forest', forest, '6_NavMesh'],
])('200 walks through the %s reach their goal, past other figures, on the floor and without crossing walls', async (_name, map, floorName) => {
  const match = new BareMatch(await map());
  const [hider, other] = [match.add(), match.add()];
  const { transform } = hider.sp;
  const walker = new PathWalker(hider, match.allEntities);
  const ways = NavMeshMgr.instance;
  const somewhere = () => ways.patrol.getRandomNode(floorName, 0);
  const [last, now] = [new Vector3(), new Vector3()];
  const lost: string[] = [];
  transform.position = somewhere();
  for (let walk = 0; walk < 200; walk++) {
    const goal = somewhere();
    const way = ways.findPath(transform.position, goal);
    const [before, after = before] = way.pathPoints.slice(way.pathPointNum / 2 - 1);
    now.copy(before!).lerp(after!, 0.5);
    if (snapToGround(now)) other.sp.transform.position = now;
    const tell = (what: string) => lost.push(`walk ${walk} ${what} at ${transform.position.toArray().map(n => n.toFixed(1)).join(' ')}`);
    // a third more than the expected time
    for (let frames = 60 + (way.distance / 4.1) * 80; way.hasNext(); frames--) {
      if (frames < 0) {
        tell('ends');
        break;
      }
      last.copy(transform.position);
      engine.step(16.66);
      if (distanceBetween(hider, other) < 0.7) hider.addOverLap(other._globalIndex);
      else hider.removeOverLap(other._globalIndex);
      walker.step(way, hider.getSpeed());
      now.copy(transform.position);
      const floor = castGround(now.x, now.y, now.z);
      if (!floor.succeeded || Math.abs(floor.point.y - now.y) > 0.1) tell('leaves the floor');
      last.y += 0.4;
      now.y += 0.4;
      if (PhysicsMgr.instance.rayCastFromTo(last, now, CollisionGroup.AllWall, CollisionGroup.Obstacle).succeeded) tell('meets a wall');
    }
    if (transform.position.distanceTo(goal) > 0.01) tell('is elsewhere');
    way.recover();
  }
  expect(lost).toEqual([]);
});
