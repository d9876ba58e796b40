import { allRound, describeCosts } from '../mapRound.ts';
import { marks } from '../marks.ts';
import { viewCosts, type LookedAt } from '../viewCosts.ts';
import { castle, company } from './castle.ts';
import { forest } from './forest.ts';

/** The views with the most triangles and the most draw calls, as found by `castle-costs` and `forest-costs`. */
const DEAREST: Record<'castle' | 'forest', readonly LookedAt[]> = {
  castle: [
    [-26.8, 0, 14.5, 90],
    [-18.4, 6.33, 25.7, 90],
    [9, 0, 1.8, 180],
    [-13.7, 0, 25.6, 90],
    [-18.4, 6.33, 18.1, 90],
    [-17.6, 6.33, 10.8, 90],
  ],
  forest: [
    [-54.7, 15.1, 50.9, 180],
    [-106.4, 17.9, 63.7, 90],
    [-63.3, 15.1, 52, 180],
    [-48.2, 15.1, 51.7, 180],
    [-104, 17.9, 58, 90],
    [-28, 17.1, 68.5, 270],
  ],
};

/** Measures the views, and writes the results into `marks`, as text and as data. */
async function tell(views: Iterable<LookedAt>, others?: Awaited<ReturnType<typeof company>>): Promise<void> {
  const costs = await viewCosts(views, others);
  marks['costs'] = JSON.stringify(costs);
  marks['told'] = describeCosts(costs);
}

export const places = {
  /** A thorough tour of the map, to look for holes. */
  'castle-round': () => castle().then(() => tell(allRound(3.5, 12))),
  'forest-round': () => forest().then(() => tell(allRound(3.5, 12))),
  /** A quick tour of the map with all figures in view, to count draw calls and triangles. */
  'castle-costs': () => castle().then(company).then(others => tell(allRound(7, 4), others)),
  'forest-costs': () => forest().then(company).then(others => tell(allRound(5.5, 4), others)),
  /** Only the most expensive views. */
  'castle-dearest': () => castle().then(company).then(others => tell(DEAREST.castle, others)),
  'forest-dearest': () => forest().then(company).then(others => tell(DEAREST.forest, others)),
};
