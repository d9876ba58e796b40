import { expect, it, vi } from 'vitest';
import { countMs } from './countMs.ts';

it.each([
  ['microseconds', 1000],
  ['milliseconds', 1],
])('a host that counts in %s gives the same time', (_unit, perMs) => {
  vi.useFakeTimers({ now: 5_000_000 });
  const now = countMs({ now: () => 77 + (Date.now() - 5_000_000) * perMs }, Date.now());
  const told = [5, 10, 16, 33].map(ms => {
    vi.setSystemTime(5_000_000 + ms);
    return now();
  });
  vi.useRealTimers();
  expect(told).toEqual([5, 10, 16, 33]);
});
