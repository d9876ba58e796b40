import { beforeEach, describe, expect, it } from 'vitest';
import { freshEngine, steps } from '../../engine/testing.ts';
import { jackpotMax, randomInArray, RandomDecimalNum, RandomNum, shuffle } from './chance.ts';
import { copy, formatTimestamp2, getBit, getKeys, getMaxNumIndex, getTimeDelta, isEmpty, setBit } from './values.ts';
import { TimeUtils } from '../TimeUtils.ts';

beforeEach(() => freshEngine());

describe('chance', () => {
  const count = <T>(draw: () => T, times = 12_000) => {
    const seen = new Map<T, number>();
    for (let i = 0; i < times; i++) {
      const value = draw();
      seen.set(value, (seen.get(value) ?? 0) + 1 / times);
    }
    return seen;
  };

  it('draws the ends of a range half as often', () => {
    const seen = count(() => RandomNum(0, 3));
    expect([0, 1, 2, 3].map(value => Math.round(seen.get(value)! * 6))).toEqual([1, 2, 2, 1]);
    expect(RandomNum(5, 5)).toBe(5);
  });

  it('skips the first excluded entry', () => {
    const seen = count(() => randomInArray(['a', 'b', 'c'], 'b'));
    expect([...seen.keys()].sort()).toEqual(['a', 'c']);
    expect(Math.round(seen.get('a')! * 10)).toBe(5);
    expect(randomInArray(['b'], 'b')).toBe('b');
    expect(randomInArray([])).toBeUndefined();
  });

  it('draws by weight without repeats, and ends when nothing is left', () => {
    const seen = count(() => jackpotMax([0, 10, 20, 28], 3)[0]);
    expect(seen.get(3)! * 28).toBeCloseTo(8, 0);
    expect(jackpotMax([0, 10, 20, 28], 3).toSorted()).toEqual([1, 2, 3]);
    expect(jackpotMax([0, 5, 5], 2)).toEqual([1]);
    expect(new Set(jackpotMax(null, 2, 4)).size).toBe(2);
  });

  it('gives at most two decimals, and keeps every card of a shuffled pack', () => {
    for (let i = 0; i < 200; i++) {
      const value = RandomDecimalNum(0, 360);
      expect(value).toBe(Number(value.toFixed(2)));
      expect(value).toBeLessThanOrEqual(360);
    }
    expect(shuffle([1, 2, 3, 4]).toSorted()).toEqual([1, 2, 3, 4]);
  });
});

it('a slow frame counts as 33.33 ms at most', async () => {
  await steps(1, 250);
  expect(getTimeDelta()).toBe(33.33);
  await steps(1, 16.7);
  expect(getTimeDelta()).toBeCloseTo(16.7);
});

it.each([[59.9, '00:59'], [3600, '01:00:00'], [36_000, '10:00:00'], [0, '00:00']])('%d seconds read %s', (seconds, text) => {
  expect(formatTimestamp2(seconds)).toBe(text);
});

it('edge cases of small helpers', () => {
  expect([getBit(6, 1), getBit(6, 0), setBit(0, 3)]).toEqual([1, 0, 8]);
  expect([getMaxNumIndex([0, 5, 5, 2], 0), getMaxNumIndex([0, 0], 0)]).toEqual([1, -1]);
  expect([0, '', [], null, false, '0', [1]].map(isEmpty)).toEqual([true, true, true, true, true, false, false]);
  const row = { list: [[1]], none: null };
  const twin = copy(row);
  twin.list[0]![0] = 2;
  expect(row.list).toEqual([[1]]);
  expect(twin.none).toBeNull();
  class Host { own = 1; said() {} }
  expect(getKeys(new Host())).toEqual(expect.arrayContaining(['own', 'said']));
});

describe('days and weeks', () => {
  const utc = (day: number, hour: number, ms = 0) => Date.UTC(2024, 0, day, hour) + ms;

  it.each([
    [utc(1, 16, -1), utc(1, 16), false],
    [utc(1, 16), utc(2, 16, -1), true],
  ])('a day begins at 16:00 UTC', (one, other, isSame) => {
    expect(TimeUtils.isSameDay(one, other)).toBe(isSame);
  });

  const local = (day: number, hour: number) => new Date(2024, 0, day, hour).getTime();
  it.each([
    ['Monday after the Sunday before', local(8, 0), local(7, 23), false],
    ['Sunday after its Monday', local(14, 23), local(8, 1), true],
    ['Friday after the Saturday before', local(12, 12), local(6, 12), false],
    ['the same weekday a week later', local(15, 12), local(8, 12), false],
  ])('%s', (_case, later, earlier, isSame) => {
    expect(TimeUtils.isSameWeek(later, earlier)).toBe(isSame);
  });
});
