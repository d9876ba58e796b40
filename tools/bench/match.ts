import type { Page } from 'playwright-core';
import { playGame } from '../playedGame.ts';
import type { Figure } from './Figure.ts';

const SIZE = { width: 667, height: 375 };
const REACH_MS = 120_000;
const TRY_MS = 2500;

/** What is tapped on the way, and which screen it leads to. */
const WAY = [
  [333, 298, 'IndexView'],
  [421, 337, 'SelMapView'],
  [535, 334, 'SelRoleView'],
  [589, 338, 'GameView'],
] as const;

/** As far as they're asked here. */
declare const UIMgr: { topUI(): { $uiConfig: { class: string } } | undefined };
declare const UserData: { instance: object };

export const name = 'match';

/** From the title into a running match, by touch. Tells what came over the line meanwhile. */
async function play(page: Page, address: string): Promise<{ files: number; bytes: number }> {
  const network = await page.context().newCDPSession(page);
  await network.send('Network.enable');
  let files = 0;
  let bytes = 0;
  network.on('Network.loadingFinished', ({ encodedDataLength }) => {
    if (encodedDataLength > 0) files++;
    bytes += encodedDataLength;
  });
  await page.goto(`${address}?look=title`);
  await page.waitForSelector('html[data-look=reached]', { state: 'attached', timeout: REACH_MS });
  // He isn't new, and nobody has anything to tell him.
  await page.evaluate(() => Object.assign(UserData.instance, { isnoviciate: false, roleSkins: [100102], is20230714first: false, canSign: false, isHideModeFirst: false }));
  for (const [x, y, screen] of WAY) {
    const isThere = () => page.evaluate(wanted => UIMgr.topUI()?.$uiConfig.class === wanted, `script/${screen}`);
    for (const end = Date.now() + REACH_MS; !(await isThere()); ) {
      if (Date.now() > end) throw new Error(`${screen} didn't come.`);
      await page.mouse.click(x, y);
      await page.waitForTimeout(TRY_MS);
    }
  }
  await network.detach();
  return { files, bytes };
}

/** What it takes to get into the first match, and what a player who has been here before still fetches. */
export async function run(): Promise<Figure[]> {
  const game = await playGame(undefined, 'production');
  try {
    const page = await game.browser.newPage({ viewport: SIZE });
    const first = await play(page, game.address);
    const later = await play(page, game.address);
    return [
      { what: 'download of a first visit, up to the first match', value: first.bytes / 1e6, unit: 'MB', atMost: 20 },
      { what: 'requests of a first visit, up to the first match', value: first.files, unit: '', atMost: 600 },
      { what: 'download of a later visit, up to a match', value: later.bytes / 1e6, unit: 'MB', atMost: 2 },
    ];
  } finally {
    await game.close();
  }
}
