import { beforeEach, describe, expect, it } from 'vitest';
import type { HitResult } from '../../engine/physics/HitResult.ts';
import { freshEngine, steps } from '../../engine/testing.ts';
import { at } from '../testing.ts';
import { PhysicsMgr } from './PhysicsMgr.ts';
import { RangeDetectUtil } from './RangeDetectUtil.ts';

beforeEach(() => freshEngine());

it('answers five waiting rays per frame, each separately, and none while it is paused', async () => {
  const rays = new PhysicsMgr();
  const answers: HitResult[] = [];
  for (let i = 0; i < 6; i++) void rays.rayCastASync().then(hit => answers.push(hit));
  await steps(3);
  expect(answers).toHaveLength(0);
  rays.startCheckOrder();
  await steps(1);
  expect(answers).toHaveLength(5);
  await steps(1);
  expect(new Set(answers).size).toBe(6);
  rays.stopCheckOrder();
});

describe('the range of a figure at the origin that faces +z', () => {
  /** The figure's forward direction, which points out of its back. */
  const forward = () => at(0, 0, -1);
  const off = (degrees: number, distance: number) => at(Math.sin((degrees * Math.PI) / 180) * distance, 0, Math.cos((degrees * Math.PI) / 180) * distance);

  it.each([
    [true, 'at the edge of the angle', off(79.99, 5), 10, 80, 0],
    [false, 'a degree beyond it', off(81, 5), 10, 80, 0],
    [false, 'straight behind', at(0, 0, -2), 10, 90, 0],
    [true, 'above, but near enough', at(0, 3, 4), 5, 10, 0],
    [false, 'above and so too far', at(0, 3.1, 4), 5, 10, 0],
    [false, 'the tip lies behind the back', at(0, 0, 2.5), 3, 45, -0.6],
    [true, 'the tip lies ahead', at(0, 0, 2.5), 2, 45, 0.6],
  ])('%s: %s', (expected, _case, target, radius, angle, offset) => {
    expect(RangeDetectUtil.sectorRangeDectect(forward(), at(0, 0, 0), target, radius, angle, offset)).toBe(expected);
  });

  it('distinguishes 180 degrees from 0 in spite of rounding errors', () => {
    const direction = at(0.3, 0, -0.7);
    expect(RangeDetectUtil.getVectorAngle(direction, at(0, 0, 0), at(-3, 1, 7))).toBeCloseTo(0, 4);
    expect(RangeDetectUtil.getVectorAngle(direction, at(0, 0, 0), at(3, 1, -7))).toBeCloseTo(180, 4);
  });
});
