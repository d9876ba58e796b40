import type { DrawCost } from '../../src/dev/DrawCount.ts';
import { playGame } from '../playedGame.ts';
import type { Figure } from './Figure.ts';

const DEAREST = 6;
const ROUND_MS = 600_000;

export const name = 'castle';

/** What players download, and what the castle with a match's figures in view asks of their graphics card. */
export async function run(): Promise<Figure[]> {
  const game = await playGame(undefined, 'production');
  try {
    const page = await game.browser.newPage({ viewport: { width: 334, height: 188 } });
    const network = await page.context().newCDPSession(page);
    await network.send('Network.enable');
    let bytes = 0;
    network.on('Network.loadingFinished', ({ encodedDataLength }) => (bytes += encodedDataLength));
    const reached = (mark: string) => page.waitForFunction(wanted => document.documentElement.dataset['passed']?.includes(wanted), mark, { timeout: ROUND_MS });

    await page.goto(`${game.address}?look=castle-costs`);
    await reached('map');
    const whole = bytes;
    const told = await page.waitForFunction(() => document.documentElement.dataset['costs'], undefined, { timeout: ROUND_MS });
    const costs = Object.entries<DrawCost>(JSON.parse((await told.jsonValue())!));

    const dearest = (what: string, of: (cost: DrawCost) => number, atMost: number): Figure[] =>
      costs
        .sort(([, a], [, b]) => of(b) - of(a))
        .slice(0, DEAREST)
        .map(([spot, cost]) => ({ what: `${what} at ${spot}`, value: of(cost), unit: '', atMost }));
    return [
      { what: 'download of a first visit, up to the castle', value: whole / 1e6, unit: 'MB', atMost: 14 },
      ...dearest('draw calls', cost => cost.draws, 120),
      ...dearest('triangles', cost => cost.triangles, 150_000),
    ];
  } finally {
    await game.close();
  }
}
