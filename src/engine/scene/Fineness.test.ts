import { expect, it } from 'vitest';
import { Fineness } from './Fineness.ts';

/** Simulates frames whose duration depends on the resolution, and which end with the display's refresh. */
function play(fineness: Fineness, seconds: number, msAt: (share: number) => number, from = 0): number[] {
  const shares: number[] = [];
  for (let now = from; now < from + seconds * 1000; ) {
    now += Math.ceil(msAt(fineness.share) / 16.7) * 16.7;
    fineness.drawn(now);
    if (shares.at(-1) !== fineness.share) shares.push(fineness.share);
  }
  return shares;
}

const weak = (share: number) => 5 + 28 * share * share;

it.each<[string, (share: number) => number, number[]]>([
  ['a strong phone keeps the whole picture', share => 12 * share * share, [1]],
  ['a weak one gets as coarse as it takes', weak, [1, 0.8, 0.64]],
  ['where something else takes the time, nothing is given up for it', () => 32, [1, 0.8, 0.64, 0.5, 1]],
])('%s', (_case, msAt, shares) => expect(play(new Fineness(), 9, msAt)).toEqual(shares));

it('returns to full resolution when frames are fast again, and retries less and less often', () => {
  const fineness = new Fineness();
  play(fineness, 9, weak);
  const changes = play(fineness, 300, weak, 9000).length;
  expect(changes).toBeLessThan(14);
  expect(play(fineness, 400, () => 8, 309_000).at(-1)).toBe(1);
});

it('ignores frames of several scenes and frames after a pause', () => {
  const fineness = new Fineness();
  for (let now = 0; now < 60_000; now += 300) {
    fineness.drawn(now);
    fineness.drawn(now + 0.5);
  }
  expect(fineness.share).toBe(1);
});
