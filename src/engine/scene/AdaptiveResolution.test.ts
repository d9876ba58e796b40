import { expect, it } from 'vitest';
import { AdaptiveResolution } from './AdaptiveResolution.ts';

/** Simulates frames whose duration depends on the resolution, and which end with the display's refresh. */
function play(resolution: AdaptiveResolution, seconds: number, msAt: (share: number) => number, from = 0): number[] {
  const shares: number[] = [];
  for (let now = from; now < from + seconds * 1000; ) {
    now += Math.ceil(msAt(resolution.share) / 16.7) * 16.7;
    resolution.drawn(now);
    if (shares.at(-1) !== resolution.share) shares.push(resolution.share);
  }
  return shares;
}

const weak = (share: number) => 5 + 28 * share * share;

it.each<[string, (share: number) => number, number[]]>([
  ['a fast phone keeps the full resolution', share => 12 * share * share, [1]],
  ['a slow phone gets a lower resolution', weak, [1, 0.8, 0.64]],
  ['if drawing is not the reason for slow frames, the resolution is restored', () => 32, [1, 0.8, 0.64, 0.5, 1]],
])('%s', (_case, msAt, shares) => expect(play(new AdaptiveResolution(), 9, msAt)).toEqual(shares));

it('returns to full resolution when frames are fast again, and retries less and less often', () => {
  const resolution = new AdaptiveResolution();
  play(resolution, 9, weak);
  const changes = play(resolution, 300, weak, 9000).length;
  expect(changes).toBeLessThan(14);
  expect(play(resolution, 400, () => 8, 309_000).at(-1)).toBe(1);
});

it('ignores frames of several scenes and frames after a pause', () => {
  const resolution = new AdaptiveResolution();
  for (let now = 0; now < 60_000; now += 300) {
    resolution.drawn(now);
    resolution.drawn(now + 0.5);
  }
  expect(resolution.share).toBe(1);
});
