import type { Page } from 'playwright-core';
import { playGame } from '../playedGame.ts';
import type { Figure } from './Figure.ts';

const STARTS = 5;

/** As far as it's asked here. */
declare const UIMgr: { topUI(): { $uiConfig: { class: string }; btn_enter: { visible: boolean } } | undefined };

export const name = 'start';

/** The page's time when the loading screen was there, or its button. */
async function momentOf(page: Page, isEnterable: boolean): Promise<number> {
  const found = await page.waitForFunction(wantsButton => {
    const screen = 'UIMgr' in window ? UIMgr.topUI() : undefined;
    const isThere = screen?.$uiConfig.class === 'script/LoadingView' && (!wantsButton || screen.btn_enter.visible);
    return isThere && performance.now();
  }, isEnterable, { timeout: 60_000 });
  return Number(await found.jsonValue());
}

/** How long players who have been here before look at the bar. */
export async function run(): Promise<Figure[]> {
  const game = await playGame();
  try {
    const page = await game.browser.newPage({ viewport: { width: 667, height: 375 } });
    const waits: number[] = [];
    for (let start = 0; start <= STARTS; start++) {
      await page.goto(game.address, { waitUntil: 'commit' });
      const opened = await momentOf(page, false);
      const ms = (await momentOf(page, true)) - opened;
      // The first visit fills the browser's cache.
      if (start > 0) waits.push(ms / 1000);
    }
    return [{ what: `loading screen until it can be entered, slowest of ${STARTS}`, value: Math.max(...waits), unit: 's', atMost: 2 }];
  } finally {
    await game.close();
  }
}
