import { beforeAll, describe, expect, it } from 'vitest';
import { loader } from '../../src/engine/assets/Loader.ts';
import { Vector3 } from '../../src/engine/math/Vector3.ts';
import { HitResult } from '../../src/engine/physics/HitResult.ts';
import { physics } from '../../src/engine/physics/physics.ts';
import '../../src/engine/scene/loadPrefab.ts';
import type { Prefab, ScenePrefab } from '../../src/engine/scene/Prefab.ts';
import type { Scene3D } from '../../src/engine/scene/Scene3D.ts';
import { findPart } from '../../src/engine/scene/findPart.ts';

type Point = [number, number, number];
type Place = { position: Point };

const hit = new HitResult();
const GRAIL = ['crystal', 'grail', 'water_surface', 'glow'];
const maps = [
  { name: 'the castle', scene: 'castle01', floor: '5_NavMesh', prefabs: [], parts: [GRAIL, ['5_NavMesh'], ['5_NavMeshwall'], ['4_CameraWall']], sets: /^[05]_/, points: 140, raised: 1, bosses: '5_PatrolPointBoss', ahead: [0, -1], gaps: [[-3.6, 0, 32.5], [3.8, 0, 32.5], [31.9, 0, 2.95]] },
  { name: 'the forest', scene: 'forest', floor: '6_NavMesh', prefabs: ['6_NavMesh', '6_NavMeshWall'], parts: [GRAIL, ['6_Obstacles']], sets: /^6_/, points: 110, raised: 0, bosses: '6_PatrolPointBoss', ahead: [-1, 0], gaps: [[-75, 15.05, 74.5], [-65, 15.05, 24.5], [-68.3, 15.05, 54.5], [-21, 18.5, 64.7]] },
];

describe.each(maps)('$name', ({ scene, floor, prefabs, parts, sets, points, raised, bosses, ahead, gaps }) => {
  let map: Scene3D;
  let corners: Point[] = [];
  let triangles: Point[] = [];

  /** The first object that a ray between two points hits: the node's name, and the height of the hit. */
  function look(from: Point, to: Point): { on: string; y: number } | null {
    const met = physics.rayCastFromTo(map, new Vector3(...from), new Vector3(...to), hit);
    return met ? { on: hit.collider!.owner.name, y: hit.point.y } : null;
  }

  beforeAll(async () => {
    const more = prefabs.map(name => `scene/Conventional/${name}.lh`);
    expect(await loader.load([`scene/Conventional/${scene}.ls`, `cfg/navMesh/${floor}.json`, 'cfg/scenesInfo.json', ...more])).toBe(true);
    map = loader.getRes<ScenePrefab>(`scene/Conventional/${scene}.ls`)!.create();
    for (const url of more) map.addChild3D(loader.getRes<Prefab>(url)!.instantiate());
    const mesh = loader.getRes<{ vertices: number[]; faces: number[] }>(`cfg/navMesh/${floor}.json`)!;
    const threes = (list: number[], step: number, first: number) =>
      Array.from({ length: list.length / step }, (_, i) => list.slice(i * step + first, i * step + first + 3) as Point);
    corners = threes(mesh.vertices, 3, 0);
    triangles = threes(mesh.faces, 5, 1);
  });

  it.each(parts)('has %s', (...path) => {
    expect(findPart(map.root, path)).not.toBeNull();
  });

  it('has floor under every corner of the walkable mesh', () => {
    const wrong = corners.filter(([x, y, z]) => {
      const met = look([x, y + 2, z], [x, y - 2.5, z]);
      return met?.on !== floor || Math.abs(met.y - y) > 0.02;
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
    const places = Object.entries(info).filter(([key]) => sets.test(key)).flatMap(([key, value]) => positionsIn(value).map(position => ({ key, position })));
    expect(places.length).toBeGreaterThan(points);
    const wrong = places.filter(({ key, position: [x, y, z] }) => {
      const met = look([x, y + 0.5, z], [x, y - 2, z]);
      const above = key.endsWith('HidePoint') ? raised : 0;
      if (!met || Math.abs(y - above - met.y) > 0.05) return true;
      const sides: [number, number][] = [[0.45, 0], [-0.45, 0], [0, 0.45], [0, -0.45]];
      return sides.some(([dx, dz]) => look([x, met.y + 0.4, z], [x + dx, met.y + 0.4, z + dz]));
    });
    expect(wrong).toEqual([]);
  });

  it.each(gaps)('leaves no gap behind furniture where a hider would be out of reach: %f, %f, %f', (x, y, z) => {
    expect(look([x, y + 2.5, z], [x, y - 1, z])?.on).not.toBe(floor);
  });

  it("has enough space for the hunter's entrance", () => {
    const { BornPoint } = loader.getRes<Record<string, { BornPoint: Place[] }>>('cfg/scenesInfo.json')![bosses]!;
    const [dx, dz] = ahead as [number, number];
    const blocked = BornPoint.flatMap(({ position: [x, y, z] }) =>
      [-2.2, -1.6, -0.8, 0, 0.8, 1.6, 2.2].filter(side => look([x + dz * side, y + 0.6, z + dx * side], [x + dz * side + dx * 7, y + 0.6, z + dx * side + dz * 7])).map(side => [x, z, side]),
    );
    expect(blocked).toEqual([]);
  });
});

/** Collects all positions in a nested value of lists and records. */
function positionsIn(value: unknown): Point[] {
  if (typeof value !== 'object' || value === null) return [];
  if ('position' in value) return [(value as Place).position];
  return Object.values(value).flatMap(positionsIn);
}
