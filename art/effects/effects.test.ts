import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Object3D } from 'three';
import { afterEach, expect, it } from 'vitest';
import { loader } from '../../src/engine/assets/Loader.ts';
import { Vector3 } from '../../src/engine/math/Vector3.ts';
import { ParticleSystem } from '../../src/engine/particles/ParticleSystem.ts';
import { Quads } from '../../src/engine/particles/Quads.ts';
import { Camera } from '../../src/engine/scene/Camera.ts';
import '../../src/engine/scene/loadPrefab.ts';
import type { Node3D } from '../../src/engine/scene/Node3D.ts';
import type { Prefab } from '../../src/engine/scene/Prefab.ts';
import { Scene3D } from '../../src/engine/scene/Scene3D.ts';
import type { CameraView } from '../../src/engine/scene/CameraView.ts';
import { stage } from '../../src/engine/stage/stage.ts';
import { effects } from './list/all.mjs';

const FOLDER = 'scene/Conventional/';
const FRAME = 1 / 30;

const view = { eye: new Vector3(0, 1, 9), right: new Vector3(1, 0, 0), up: new Vector3(0, 1, 0), forward: new Vector3(0, 0, -1), quads: new Quads(new Object3D()) } as unknown as CameraView;

async function show(name: string): Promise<Node3D> {
  expect(await loader.load(`${FOLDER}${name}.lh`)).toBe(true);
  return stage.addChild(new Scene3D()).addChild3D(loader.getRes<Prefab>(`${FOLDER}${name}.lh`)!.instantiate());
}

const systemsOf = (node: Node3D): ParticleSystem[] => [...node.getComponents(ParticleSystem), ...node.children.flatMap(systemsOf)];

/** Plays the effect until `seconds`. Returns the highest number of particles, and the number at the end. */
function play(systems: ParticleSystem[], from: number, seconds: number): { most: number; left: number } {
  let most = 0;
  const count = () => systems.reduce((sum, system) => sum + system.count, 0);
  for (let time = from; time < seconds; time += FRAME) {
    for (const system of systems) system.prepare({ ...view, time });
    most = Math.max(most, count());
  }
  return { most, left: count() };
}

afterEach(() => stage.reset());

it.each(effects.filter(({ ms }) => ms))('$name is over within its $ms ms', async ({ name, ms }) => {
  const systems = systemsOf(await show(name));
  const { most, left } = play(systems, 1, 1 + ms! / 1000);
  expect(most).toBeGreaterThan(5);
  expect(left).toBe(0);
});

it.each(effects.filter(({ loops, layers }) => loops && layers))('$name loops without exceeding its number of particles', async ({ name }) => {
  const systems = systemsOf(await show(name)).filter(system => system.settings!.loop);
  expect(systems).not.toEqual([]);
  play(systems, 1, 12);
  for (const system of systems) {
    const { most } = play([system], 12, 14);
    expect(most).toBeGreaterThan(0);
    expect(system.settings!.max).toBeGreaterThan(most - 1);
  }
});

it.each([
  ['bossborn_ani', ['boss_point', 'wind_glow', 'wind_glow/smoke', 'wind_glow/wind', 'wind_glow/star_01', 'wind_glow/wind_02', 'wind_glow/wind_03'], 'camera'],
  ['start_shot', ['role_01', 'role_02', 'role_03', 'role_04'], 'cam_slot/camera'],
  ['start2_shot', ['role_01', 'role_02', 'role_03', 'role_04'], 'cam_slot/Camera'],
  ['ef_door_fengyin_02', [], 'camera'],
  ['fx_jinglingmen_02', [], 'camera'],
])('%s has the parts that the game looks up', async (name, parts, camera) => {
  const root = await show(name);
  const find = (path: string) => path.split('/').reduce<Node3D | null>((node, part) => node?.getChildByName(part) ?? null, root);
  expect(root.name).toBe(name);
  expect(parts.filter(path => !find(path))).toEqual([]);
  expect(find(camera)?.getComponent(Camera)).toBeTruthy();
});

it('no effect needs more than six draw calls', () => {
  const dear = effects.filter(({ name }) => {
    const { nodes, glb } = JSON.parse(readFileSync(join('public', FOLDER, `${name}.json`), 'utf8')) as { glb?: string; nodes: { particles?: { map: string; additive?: boolean }; sprite?: { map: string } }[] };
    const drawings = new Set(nodes.flatMap(({ particles, sprite }) => (particles ? `${particles.map} ${particles.additive}` : (sprite?.map ?? []))));
    return drawings.size + (glb ? 1 : 0) > 6;
  });
  expect(dear.map(({ name }) => name)).toEqual([]);
});
