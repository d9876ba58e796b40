import type { Page } from 'playwright-core';
import type { ViewCost } from '../../../src/dev/viewCosts.ts';
import type { Figure } from './Figure.ts';

/** The most that a frame may cost on a phone, with all figures of a match in view. */
export const LIMITS = { draws: 120, triangles: 150_000 } as const;
const DEAREST = 6;
const ROUND_MS = 1_500_000;

/** Small, because fewer pixels are drawn faster, and the counts stay the same. */
export const COSTS_VIEWPORT = { width: 334, height: 188 };

/** Waits for the results of the place that the page has opened: `forest-costs`, `castle-dearest`, … */
export async function costsOn(page: Page): Promise<[view: string, cost: ViewCost][]> {
  await page.waitForSelector('html[data-look]', { state: 'attached', timeout: ROUND_MS });
  return Object.entries(JSON.parse((await page.evaluate(() => document.documentElement.dataset['costs'])) ?? '{}'));
}

export function dearest(costs: [string, ViewCost][]): Figure[] {
  const most = (what: string, kind: keyof typeof LIMITS): Figure[] =>
    [...costs]
      .sort(([, a], [, b]) => b[kind] - a[kind])
      .slice(0, DEAREST)
      .map(([view, cost]) => ({ what: `${what} at ${view}`, value: cost[kind], unit: '', atMost: LIMITS[kind] }));
  return [...most('draw calls', 'draws'), ...most('triangles', 'triangles')];
}
