import { playGame } from '../playedGame.ts';
import type { Figure } from './kit/Figure.ts';
import { costsOn, COSTS_VIEWPORT, dearest } from './kit/mapCosts.ts';

const REACH_MS = 600_000;

/** Measures what players download, and what the castle with all figures of a match costs to draw. */
export async function run(): Promise<Figure[]> {
  const game = await playGame(undefined, 'production');
  try {
    const page = await game.browser.newPage({ viewport: COSTS_VIEWPORT });
    const network = await page.context().newCDPSession(page);
    await network.send('Network.enable');
    let bytes = 0;
    network.on('Network.loadingFinished', ({ encodedDataLength }) => (bytes += encodedDataLength));
    await page.goto(`${game.address}?look=castle-costs`);
    await page.waitForFunction(() => document.documentElement.dataset['passed']?.includes('map'), undefined, { timeout: REACH_MS });
    const whole = bytes;
    return [{ what: 'download of a first visit, up to the castle', value: whole / 1e6, unit: 'MB', atMost: 14 }, ...dearest(await costsOn(page))];
  } finally {
    await game.close();
  }
}
