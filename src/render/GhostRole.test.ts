import { beforeAll, beforeEach, expect, it } from 'vitest';
import { loader } from '../engine/assets/Loader.ts';
import { pool } from '../engine/core/pool.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import { Animator } from '../engine/scene/Animator.ts';
import '../engine/scene/loadPrefab.ts';
import type { Prefab } from '../engine/scene/Prefab.ts';
import { Scene3D } from '../engine/scene/Scene3D.ts';
import { stage } from '../engine/stage/stage.ts';
import { freshEngine, pass } from '../engine/testing.ts';
import { RoleBone } from '../world/entity/RoleBone.ts';
import { ShaderInit } from '../world/materials/ShaderInit.ts';
import { GhostRole } from './GhostRole.ts';

const FIGURE = 'scene/Conventional/r_1001_1.lh';

beforeAll(async () => {
  await loader.load(FIGURE);
  ShaderInit.instance.init();
});
beforeEach(() => freshEngine());

it('an after-image keeps its pose, fades out and is reused', async () => {
  const scene = stage.addChild(new Scene3D());
  const prefab = loader.getRes<Prefab>(FIGURE)!;
  const role = scene.addChild3D(prefab.instantiate());
  const bones = new RoleBone();
  bones.initSp(role);
  role.getChildAt(0)!.getComponent(Animator)!.play('run');
  role.transform.position = new Vector3(4, 0, 0);
  await pass(150);

  const model = scene.addChild3D(prefab.instantiate());
  const animator = model.getChildAt(0)!.getComponent(Animator)!;
  animator.owner.removeComponent(animator);
  const ghost = new GhostRole();
  ghost.name = 'r_1001_1_ghost';
  ghost.initSp(model);
  ghost.showGhostInTime(bones, 1000);

  const foot = (bone: RoleBone) => bone.getBoneNode('Bip001 L Foot').transform.position.clone();
  const frozen = foot(ghost.roleBone);
  expect(frozen.distanceTo(foot(bones))).toBeLessThan(1e-6);
  await pass(300);
  expect(foot(ghost.roleBone).distanceTo(frozen)).toBeLessThan(1e-6);
  expect(foot(bones).distanceTo(frozen)).toBeGreaterThan(0.05);
  expect(ghost.ghostMat.rimColorA).toBeCloseTo(0.3);
  await pass(600);
  expect(ghost.ghostMat.rimColorA).toBeLessThan(0.2);
  await pass(200);
  expect([model.active, model.parent]).toEqual([false, null]);
  expect(pool.take('r_1001_1_ghost')).toBe(ghost);
  scene.destroy();
});
