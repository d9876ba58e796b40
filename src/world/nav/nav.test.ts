import { beforeEach, describe, expect, it, vi } from 'vitest';
import { pool } from '../../engine/core/pool.ts';
import type { Vector3 } from '../../engine/math/Vector3.ts';
import { Node3D } from '../../engine/scene/Node3D.ts';
import { freshEngine, steps } from '../../engine/testing.ts';
import { FRAME_MS } from '../../engine/time/frames.ts';
import { Vector3Ex } from '../../shell/three/Vector3Ex.ts';
import { at } from '../testing.ts';
import { NavGeometry } from './NavGeometry.ts';
import { NavMeshMgr } from './NavMeshMgr.ts';
import { NavZone } from './NavZone.ts';
import type { PathMsg } from './PathMsg.ts';
import { readNavMesh } from './readNavMesh.ts';

beforeEach(() => freshEngine());

describe('a mesh file', () => {
  const vertices = [0, 0, 0, 1, 0, 0, 1, 0, 1, 0, 0, 1];
  it.each([
    ['triangles with a material', [2, 0, 1, 2, 0, 2, 0, 2, 3, 0], []],
    ['an empty layer of uvs counts as none', [10, 0, 1, 2, 0, 10, 0, 2, 3, 0], [[]]],
    ['with uvs and normals', [42, 0, 1, 2, 0, 7, 7, 7, 8, 8, 8, 42, 0, 2, 3, 0, 7, 7, 7, 8, 8, 8], [[0, 0]]],
    ['with two layers of uvs', [42, 0, 1, 2, 0, 7, 7, 7, 7, 7, 7, 8, 8, 8, 42, 0, 2, 3, 0, 7, 7, 7, 7, 7, 7, 8, 8, 8], [[0, 0], [0, 0]]],
    ['a quad is two triangles', [1, 0, 1, 2, 3], []],
    ['everything at once', [251, 0, 1, 2, 3, 9, 7, 7, 7, 7, 6, 8, 8, 8, 8, 5, 4, 4, 4, 4], [[0, 0]]],
  ])('%s', (_case, faces, uvs) => {
    expect(readNavMesh({ vertices, faces, uvs }).faces).toEqual([{ a: 0, b: 1, c: 2 }, { a: 0, b: 2, c: 3 }]);
  });
});

it('corners that are equal to four decimals are merged, and triangles that collapse are removed', () => {
  const points = [at(0, 0, 0), at(1, 0, 0), at(0, 0, 1), at(1.00004, 0, 0), at(1, 0, 1), at(0.00025, 0, 0), at(0.0003, 0, 0)];
  const mesh = new NavGeometry(points, [{ a: 0, b: 1, c: 2 }, { a: 1, b: 3, c: 4 }, { a: 3, b: 4, c: 2 }]);
  expect(mesh.mergeVertices()).toBe(2);
  expect(mesh.faces).toEqual([{ a: 0, b: 1, c: 2 }, { a: 1, b: 3, c: 2 }]);
});

/** Floors made of squares that are two metres wide: [x, z, height]. Only squares with a common side are connected. */
function floors(...squares: [number, number, number][]): NavMeshMgr {
  const points: Vector3[] = [];
  const faces = squares.flatMap(([x, z, y]) => {
    const a = points.push(at(x, y, z), at(x + 2, y, z), at(x + 2, y, z + 2), at(x, y, z + 2)) - 4;
    return [{ a, b: a + 1, c: a + 2 }, { a, b: a + 2, c: a + 3 }];
  });
  const service = new NavMeshMgr();
  service.patrol.setZoneData('test', new NavZone(new NavGeometry(points, faces)));
  service.setCurGroupName('test');
  return service;
}

/** A floor with one corner: first along x, then along z. */
const bent = () => floors([0, 0, 0], [2, 0, 0], [4, 0, 0], [4, 2, 0], [4, 4, 0]);
const pointsOf = (path: PathMsg) => path.pathPoints.map(({ x, y, z }) => [x, y, z]);

describe('a way', () => {
  it.each([
    ['in one triangle', at(0.2, 0, 0.1), at(1.5, 0, 0.2), []],
    ['straight ahead', at(0.5, 0, 1), at(5.5, 0, 1), []],
    ['around a corner', at(0.5, 0, 1.5), at(4.5, 0, 5.5), [[4, 0, 2]]],
    ['back again', at(4.5, 0, 5.5), at(0.5, 0, 1.5), [[4, 0, 2]]],
    ['from an edge that two triangles share', at(4, 0, 1), at(0.5, 0, 0.5), []],
    ['from a little beyond the border', at(2.05, 0, -0.001), at(5.5, 0, 1), []],
    ['from further beyond the border', at(2.05, 0, -0.3), at(5.5, 0, 1), []],
    ['to a place beyond the border', at(5.5, 0, 1), at(2.1, 0, -0.3), []],
  ])('%s', (_case, from, to, corners) => {
    const path = bent().findPath(from, to);
    expect(path.success).toBe(true);
    expect(pointsOf(path)).toEqual([from.toArray(), ...corners, to.toArray()]);
    expect(path.distance).toBeCloseTo(path.disArr.reduce((sum, length) => sum + length, 0));
  });

  it('reports the corners and openings that it uses', () => {
    const { patrol } = bent();
    expect(patrol.getnearFace()).toBeUndefined();
    patrol.findPath(at(0.5, 0, 1.5), at(4.5, 0, 5.5), 'test', 0, []);
    expect(patrol.isPoint.map(point => point.toArray())).toEqual([[4, 0, 2]]);
    const bends = patrol.getnearFace()!;
    expect(bends.length).toBeGreaterThan(1);
    for (const [end, corner, faceIds] of bends) expect([corner.toArray(), end.distanceTo(corner) >= 2, faceIds?.length]).toEqual([[4, 0, 2], true, 3]);
  });

  it('can start next to the floor', () => {
    expect(pointsOf(bent().findPath(at(-3, 0, 1), at(5, 0, 5))).at(-1)).toEqual([5, 0, 5]);
  });

  it('finds the floor below a point that is marked one metre higher', () => {
    // Its middle is closer to the point on the upper floor than on the lower one.
    const service = floors([0, 0, 0], [2, 0, 0], [0, 0, 2.6], [0, 2, 2.6]);
    expect(service.patrol.getClosestNode(at(0.1, 1.1, 0.3), 'test', 0)).toBeLessThan(4);
  });

  it.each([
    ['too far from every floor', bent, at(60, 0, 0)],
    ['no map is loaded', () => new NavMeshMgr(), at(1, 0, 1)],
    ['start and goal are equal', bent, at(1, 0, 1)],
  ])('is not found: %s', (_case, service, goal) => {
    const path = service().findPath(at(1, 0, 1), goal);
    expect([path.success, path.pathPointNum, path.hasNext(), path.curPathTargetPoint, path.distance]).toEqual([false, 1, false, undefined, 0]);
    path.addPathPoints(Vector3Ex.create().copy(at(1, 0, 3)));
    expect([path.curPathTargetPoint!.z, path.curPathLength]).toEqual([3, 2]);
  });

  it('returns each point to the pool exactly once', () => {
    const service = bent();
    service.findPath(at(0.5, 0, 1.5), at(4.5, 0, 5.5)).recover();
    const before = pool.count(Vector3Ex.ClassName);
    const path = service.findPath(at(0.5, 0, 1.5), at(4.5, 0, 5.5));
    path.changeToNext();
    path.recover();
    expect(pool.count(Vector3Ex.ClassName)).toBe(before);
  });
});

describe('searches that wait', () => {
  it.each([
    ['one per frame', FRAME_MS, [1, 2, 3, 4]],
    ['three in each frame that takes three times as long', 3 * FRAME_MS, [3, 4, 4, 4]],
  ])('are processed in order: %s', async (_case, ms, expected) => {
    const service = bent();
    const done: number[] = [];
    for (const i of [1, 2, 3, 4]) void service.findStaticPathASync(at(1, 0, 1), at(i, 0, 1)).then(path => done.push(path.targetVec.x));
    service.startCheck();
    const seen = [];
    for (let frame = 0; frame < 4; frame++) {
      await steps(1, ms);
      seen.push(done.length);
    }
    expect(seen).toEqual(expected);
    expect(done).toEqual([1, 2, 3, 4]);
    service.stopCheck();
  });

  it('are dropped when the match ends, or with the figure that asked', async () => {
    const service = bent();
    const answer = vi.fn();
    const gone = new Node3D();
    void service.findStaticPathASync(at(1, 0, 1), at(3, 0, 1)).then(answer);
    service.stopCheck();
    service.startCheck();
    void service.findDynamicStartPathASync(gone, at(3, 0, 1)).then(answer);
    gone.destroy();
    await steps(3);
    expect(answer).not.toHaveBeenCalled();
    service.stopCheck();
  });

  it.each([
    ['from behind, to the place in front of its face', at(5.5, 0, 1), [3, 0, 1]],
    ['from the front, to the figure itself', at(0.5, 0, 1), [4, 0, 1]],
  ])('lead to a figure that faces −x: %s', async (_case, from, goal) => {
    const service = bent();
    const [seeker, target] = [new Node3D(), new Node3D()];
    seeker.transform.position = from;
    target.transform.position = at(4, 0, 1);
    target.transform.rotationEuler = at(0, -90, 0);
    service.startCheck();
    const asked = service.findDynamicPathASync(seeker, target);
    await steps(1);
    const last = pointsOf(await asked).at(-1)!;
    expect(last.map(each => Math.round(each * 1000) / 1000)).toEqual(goal);
    service.stopCheck();
  });
});
