import { afterAll, beforeAll, expect, it } from 'vitest';
import { costsOn, COSTS_VIEWPORT, LIMITS } from '../../tools/bench/kit/mapCosts.ts';
import { playGame, type PlayedGame } from '../../tools/playedGame.ts';

let game: PlayedGame;

beforeAll(async () => void (game = await playGame()));
afterAll(() => game?.close());

it.each(['castle', 'forest'])('%s: the most expensive views stay within the limits for phones', async map => {
  const page = await game.browser.newPage({ viewport: COSTS_VIEWPORT });
  await page.goto(`${game.address}?look=${map}-dearest`);
  const costs = await costsOn(page);
  expect(costs).toHaveLength(6);
  expect(costs.filter(([, { draws, triangles }]) => draws > LIMITS.draws || triangles > LIMITS.triangles)).toEqual([]);
  // Much less would mean that figures or parts of the map are missing in the picture.
  expect(Math.max(...costs.map(([, { triangles }]) => triangles))).toBeGreaterThan(0.8 * LIMITS.triangles);
  await page.close();
}, 300_000);
