import { beforeAll, describe, expect, it } from 'vitest';
import { loader } from '../../../src/engine/assets/Loader.ts';
import { Vector3 } from '../../../src/engine/math/Vector3.ts';
import { HitResult } from '../../../src/engine/physics/HitResult.ts';
import { physics } from '../../../src/engine/physics/physics.ts';
import '../../../src/engine/scene/loadPrefab.ts';
import type { ScenePrefab } from '../../../src/engine/scene/Prefab.ts';
import type { Scene3D } from '../../../src/engine/scene/Scene3D.ts';
import { findPart } from '../../../src/engine/scene/findPart.ts';

type Point = [number, number, number];
type Place = { position: Point };

let castle: Scene3D;
let corners: Point[] = [];
let triangles: Point[] = [];
const hit = new HitResult();

/** What a ray meets first: the node's name and the place. */
function look(from: Point, to: Point): { on: string; y: number } | null {
  const met = physics.rayCastFromTo(castle, new Vector3(...from), new Vector3(...to), hit);
  return met ? { on: hit.collider!.owner.name, y: hit.point.y } : null;
}

beforeAll(async () => {
  expect(await loader.load(['scene/Conventional/castle01.ls', 'cfg/navMesh/5_NavMesh.json', 'cfg/scenesInfo.json'])).toBe(true);
  castle = loader.getRes<ScenePrefab>('scene/Conventional/castle01.ls')!.create();
  const mesh = loader.getRes<{ vertices: number[]; faces: number[] }>('cfg/navMesh/5_NavMesh.json')!;
  const threes = (list: number[], step: number, first: number) =>
    Array.from({ length: list.length / step }, (_, i) => list.slice(i * step + first, i * step + first + 3) as Point);
  corners = threes(mesh.vertices, 3, 0);
  triangles = threes(mesh.faces, 5, 1);
});

describe('the castle', () => {
  it.each([['crystal', 'grail', 'water_surface', 'glow'], ['5_NavMesh'], ['5_NavMeshwall'], ['4_CameraWall']])('has %s', (...path) => {
    expect(findPart(castle.root, path)).not.toBeNull();
  });

  it('has floor under every corner of the walkable mesh', () => {
    const wrong = corners.filter(([x, y, z]) => {
      const floor = look([x, y + 2, z], [x, y - 2.5, z]);
      return floor?.on !== '5_NavMesh' || Math.abs(floor.y - y) > 0.02;
    });
    expect(wrong).toEqual([]);
  });

  it('has no wall or furniture across the walkable mesh', () => {
    const blocked = triangles.flatMap(([a, b, c]) => [[a, b], [b, c], [c, a]] as const).filter(([a, b]) => {
      const [from, to] = [corners[a]!, corners[b]!].map(([x, y, z]): Point => [x, y + 0.4, z]);
      return look(from!, to!);
    });
    expect(blocked).toEqual([]);
  });

  it('has floor and free space round every point of the tables', () => {
    const info = loader.getRes<Record<string, unknown>>('cfg/scenesInfo.json')!;
    const places = Object.entries(info).filter(([key]) => /^[05]_/.test(key)).flatMap(([key, value]) => positionsIn(value).map(position => ({ key, position })));
    expect(places.length).toBeGreaterThan(140);
    const wrong = places.filter(({ key, position: [x, y, z] }) => {
      const floor = look([x, y + 0.5, z], [x, y - 2, z]);
      const raised = key.endsWith('HidePoint') ? 1 : 0;
      if (!floor || Math.abs(y - raised - floor.y) > 0.05) return true;
      const sides: [number, number][] = [[0.45, 0], [-0.45, 0], [0, 0.45], [0, -0.45]];
      return sides.some(([dx, dz]) => look([x, floor.y + 0.4, z], [x + dx, floor.y + 0.4, z + dz]));
    });
    expect(wrong).toEqual([]);
  });
});

/** Of places and of lists and records of them, but not of what a place itself holds. */
function positionsIn(value: unknown): Point[] {
  if (typeof value !== 'object' || value === null) return [];
  if ('position' in value) return [(value as Place).position];
  return Object.values(value).flatMap(positionsIn);
}
