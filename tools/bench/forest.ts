import { playGame } from '../playedGame.ts';
import type { Figure } from './kit/Figure.ts';
import { costsOn, COSTS_VIEWPORT, dearest } from './kit/mapCosts.ts';

/** What the forest with a match's figures in view asks of a graphics card. */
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
