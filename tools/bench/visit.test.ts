import { expect, it, vi } from 'vitest';
import { run } from './visit.ts';

it('a first visit needs few requests and little data', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const tooMuch = (await run()).filter(({ value, atMost = Infinity }) => value > atMost);
  expect(tooMuch).toEqual([]);
}, 300_000);
