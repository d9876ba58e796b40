import { describe, expect, it } from 'vitest';
import { EvenKeys } from './EvenKeys.ts';

describe('even keys', () => {
  // All figures that play the clip share one object, each at a different time.
  const keys = new EvenKeys([1, 2, 4], [0, 10, 10, 20, 30, 0], 2);

  it.each([
    [0, [0, 10]],
    [3, [20, 10]],
    [9, [30, 0]],
    [1.5, [5, 15]],
    [2, [10, 20]],
  ])('are interpolated at %d s, in any order of calls', (time, values) => {
    expect([...keys.evaluate(time)]).toEqual(values);
  });

  it('turn the shorter way round', () => {
    const half = Math.SQRT1_2;
    const turning = new EvenKeys([0, 1], [0, 0, 0, 1, 0, -half, 0, -half], 4, true);
    const [, y, , w] = turning.evaluate(0.5);
    expect((2 * Math.atan2(y!, w!) * 180) / Math.PI).toBeCloseTo(45, 3);
  });
});
