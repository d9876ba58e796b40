import { expect, it, vi } from 'vitest';
import { run } from './visit.ts';

it('a newcomer has little to fetch, and little to wait for', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const tooMuch = (await run()).filter(({ value, atMost = Infinity }) => value > atMost);
  expect(tooMuch).toEqual([]);
}, 300_000);
