import { beforeAll, describe, expect, it, vi } from 'vitest';
import { loader } from '../assets/Loader.ts';
import { engine } from '../Engine.ts';
import type { LitMaterial } from '../materials/LitMaterial.ts';
import { Vector3 } from '../math/Vector3.ts';
import { HitResult } from '../physics/HitResult.ts';
import { physics } from '../physics/physics.ts';
import { stage } from '../stage/stage.ts';
import { breathe } from '../time/breathe.ts';
import { Animator } from './Animator.ts';
import { Camera } from './Camera.ts';
import { findPart } from './findPart.ts';
import './loadPrefab.ts';
import type { Prefab, ScenePrefab } from './Prefab.ts';
import { Scene3D } from './Scene3D.ts';
import { SkinnedMeshRenderer } from './SkinnedMeshRenderer.ts';

const FIGURE = 'scene/Conventional/r_1001_1.lh';
const CRYSTAL = 'scene/Conventional/crystal1.lh';
const prefab = (url: string) => loader.getRes<Prefab>(url)!;

beforeAll(async () => {
  expect(await loader.load([FIGURE, CRYSTAL])).toBe(true);
});

describe('a figure', () => {
  it('has its animator on the first child, bones by their names and the mesh last', () => {
    const figure = prefab(FIGURE).instantiate();
    const model = figure.getChildAt(0)!;
    expect(figure.name).toBe('r_1001_1');
    expect(model.getComponent(Animator)!.getClipLength('run')).toBeGreaterThan(500);
    expect(model.children.at(-1)!.getComponent(SkinnedMeshRenderer)!.bones).toContain(findPart(figure, ['Bip001 Head']));
  });

  it('plays clips of another figure on its own bones', () => {
    const scene = stage.addChild(new Scene3D());
    const [one, other] = [0, 1].map(() => scene.addChild3D(prefab(FIGURE).instantiate()));
    const head = (figure: typeof one) => findPart(figure!, ['Bip001 Head'])!.transform.position.clone();
    one!.getChildAt(0)!.getComponent(Animator)!.play('fall');
    for (let i = 0; i < 90; i++) engine.step(16);
    expect(head(one).y).toBeLessThan(0.8);
    expect(head(other).y).toBeGreaterThan(0.9);
    scene.destroy();
  });

  it("the prefab's original is the same object until it is destroyed", () => {
    const { original } = prefab(FIGURE);
    expect(prefab(FIGURE).original).toBe(original);
    original.destroy();
    expect(prefab(FIGURE).original.destroyed).toBe(false);
  });
});

describe('a crystal', () => {
  it('has colliders at its position', () => {
    const scene = stage.addChild(new Scene3D());
    const crystal = scene.addChild3D(prefab(CRYSTAL).instantiate());
    crystal.transform.position = new Vector3(5, 0, 0);
    const hit = new HitResult();
    expect(physics.rayCastFromTo(scene, new Vector3(5, 0.5, 5), new Vector3(5, 0.5, -5), hit)).toBe(true);
    expect(hit.point.z).toBeGreaterThan(0);
    expect(hit.collider!.owner.name).toBe('crystal_body');
    expect(physics.rayCastFromTo(scene, new Vector3(0, 0.5, 5), new Vector3(0, 0.5, -5), hit)).toBe(false);
    scene.destroy();
  });
});

it('a scene holds whole figures, each with clips of its own', async () => {
  const url = 'scene/Conventional/xinshou.ls';
  expect(await loader.load(url)).toBe(true);
  const people = findPart(loader.getRes<ScenePrefab>(url)!.create().root, ['xinshou'])!.children;
  const figures = people.slice(0, 4).map(person => person.getChildAt(0)!);
  expect(figures.map(figure => figure.name)).toEqual(['r_1001_1', 'r_1002_1', 'r_1004_1', 'r_1005_1']);
  for (const figure of figures) expect(figure.getChildAt(0)!.getComponent(Animator)!.hasClip('xinshou_pose2')).toBe(true);
  const slot = people[4]!;
  expect(slot.getChildAt(0)!.getComponent(Camera)).toBeTruthy();
  expect(['texie0', 'texie1', 'texie2', 'texie4', 'texie7'].filter(clip => !slot.getComponent(Animator)!.hasClip(clip))).toEqual([]);
});

it('textures that only inactive models use are freed, and loaded again for each of them', async () => {
  const others = ['scene/Conventional/r_1001_2.lh', 'scene/Conventional/xinshou.ls'];
  expect(await loader.load(others)).toBe(true);
  const [page] = prefab(FIGURE).files.pages;
  // the hall contains a copy of the figure
  loader.unloadAllBut([others[1]!]);
  expect([page!.isUnloaded, loader.isCompletelyLoaded(FIGURE)]).toEqual([false, true]);
  loader.unloadAllBut([]);
  expect([page!.isUnloaded, loader.isCompletelyLoaded(FIGURE), loader.isCompletelyLoaded(others[1]!)]).toEqual([true, false, false]);
  const answers = await Promise.all([loader.load(FIGURE), loader.load(others[1]!)]);
  expect([...answers, page!.isUnloaded, loader.isCompletelyLoaded(others[1]!)]).toEqual([true, true, false, true]);
});

it('a single material can be loaded', async () => {
  const url = 'scene/Conventional/Assets/Resources/materials/characters/r_1002_1_stealth.lmat';
  expect(await loader.load(url)).toBe(true);
  expect(loader.getRes<LitMaterial>(url)!.albedoColorA).toBeCloseTo(0.3725, 4);
});

it('a missing prefab is reported as missing', async () => {
  expect(await loader.load('scene/Conventional/nothing.lh')).toBe(false);
  expect(loader.getRes('scene/Conventional/nothing.lh')).toBeUndefined();
});

it('a prefab without its model frees the textures that arrive later', async () => {
  const { source } = loader;
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const picture = 'scene/board.png';
  const dot = await source(picture);
  const record = { glb: 'lost.glb', nodes: [{ path: 'board', sprite: { map: 'board.png', width: 1, height: 1 } }] };
  loader.source = async url => {
    if (url === 'scene/lost.json') return new TextEncoder().encode(JSON.stringify(record)).buffer;
    if (url !== picture) return 'missing';
    await breathe();
    return dot;
  };
  const isThere = await loader.load('scene/lost.lh');
  for (let i = 0; i < 3; i++) await breathe();
  loader.source = source;
  warn.mockRestore();
  expect([isThere, loader.getRes(picture)]).toEqual([false, undefined]);
});

it('shared textures are kept until the last model is freed', async () => {
  const before = loader.count;
  const urls = ['crystal2', 'crystal3'].map(name => `scene/Conventional/${name}.lh`);
  await loader.load(urls);
  const picture = () => loader.getRes('scene/Conventional/crystal_base.jpg');
  loader.clearRes(CRYSTAL);
  loader.clearRes(urls[0]!);
  await Promise.resolve();
  expect(picture()).toBeDefined();
  loader.clearRes(urls[1]!);
  await vi.waitFor(() => expect(picture()).toBeUndefined());
  expect(loader.count).toBeLessThan(before);
});
