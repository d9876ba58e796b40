import { playGame } from '../playedGame.ts';
import type { Figure } from './kit/Figure.ts';
import { costsOn, COSTS_VIEWPORT, dearest } from './kit/mapCosts.ts';

/** Measures what the forest with all figures of a match costs to draw. */
export async function run(): Promise<Figure[]> {
  const game = await playGame();
  try {
    const page = await game.browser.newPage({ viewport: COSTS_VIEWPORT });
    await page.goto(`${game.address}?look=forest-costs`);
    return dearest(await costsOn(page));
  } finally {
    await game.close();
  }
}
