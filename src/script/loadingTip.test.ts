import { beforeAll, beforeEach, expect, it } from 'vitest';
import { freshEngine } from '../engine/testing.ts';
import { loadTables } from '../world/testing.ts';
import { loadingTip } from './loadingTip.ts';

beforeAll(loadTables);
beforeEach(freshEngine);

it.each(['map', 'matching'] as const)('all tips of the %s are shown before one is repeated', list => {
  const read = Array.from({ length: 15 }, () => loadingTip(list));
  expect(new Set(read).size).toBe(15);
});
