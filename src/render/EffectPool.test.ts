import { beforeEach, expect, it, vi } from 'vitest';
import { Vector3 } from '../engine/math/Vector3.ts';
import { Node3D } from '../engine/scene/Node3D.ts';
import { freshEngine, pass } from '../engine/testing.ts';
import { EffectPool } from './EffectPool.ts';

beforeEach(() => freshEngine());

it('a reused effect has the default rotation, and is removed after its time', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const root = new Node3D();
  const effects = new EffectPool(() => root);
  const turned = effects.showEffectByName('spark', new Vector3(), new Vector3(0, 90, 0));
  effects.recoverEffect(turned);
  effects.showEffectForTimeByName('spark', new Vector3(1, 0, 0), 500);
  expect(root.children).toEqual([turned]);
  expect([turned.active, turned.transform.rotationEuler.y]).toEqual([true, 0]);
  await pass(480);
  expect(turned.parent).toBe(root);
  await pass(40);
  expect(turned.parent).toBeNull();
  warn.mockRestore();
});

it('an effect that was returned early and is reused plays for its new duration', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const root = new Node3D();
  const effects = new EffectPool(() => root);
  effects.showEffectForTimeByName('flash', new Vector3(), 500);
  const [effect] = root.children;
  effects.recoverEffect(effect);
  effects.showEffectForTimeByName('flash', new Vector3(), 800);
  await pass(600);
  expect(root.children).toEqual([effect]);
  expect(effect!.active).toBe(true);
  await pass(300);
  expect(root.children).toEqual([]);
  warn.mockRestore();
});

it('an attached effect starts at its position in the world, and then moves and turns with its parent', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const root = new Node3D();
  const effects = new EffectPool(() => root);
  const wearer = root.addChild(new Node3D());
  wearer.transform.position = new Vector3(3, 0, 0);
  wearer.transform.rotationEuler = new Vector3(0, 90, 0);
  effects.recoverEffect(effects.showEffectByName('glow', new Vector3(), new Vector3(0, 45, 0)));
  const { transform } = effects.showEffectInRootByName('glow', new Vector3(3, 1, 0), wearer)!;
  expect([transform.position.distanceTo(new Vector3(3, 1, 0)), transform.rotationEuler.y]).toEqual([expect.closeTo(0), expect.closeTo(90)]);
  wearer.transform.position = new Vector3();
  expect(transform.position.distanceTo(new Vector3(0, 1, 0))).toBeCloseTo(0);
  warn.mockRestore();
});
