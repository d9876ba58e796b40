import type { Page } from 'playwright-core';
import type { Rounds } from '../../src/dev/rounds.ts';
import { playGame } from '../playedGame.ts';
import { Finger } from '../rounds/Finger.ts';
import { seatPlayer, toTitle } from '../rounds/toTitle.ts';
import type { Figure } from './Figure.ts';

declare const rounds: Rounds;
declare global {
  interface Window {
    /** When each screen was first on top, and when the match began, by the page's time. */
    seenAt: Record<string, number>;
  }
}

const VISITS = 3;
const MATCH = 'match';

/** What is waited for, from which moment to which, and how long that is when nothing has to be loaded. */
const WAITS = [
  { what: 'home, after a tap at the title', from: 'tap', to: 'IndexView', toldMs: 1490 },
  { what: 'the map', from: 'ResLoadView', to: 'SelRoleView', toldMs: 2400 },
  { what: 'opponents', from: 'MatchView', to: MATCH, toldMs: 3000 },
];

export const name = 'waits';

/** Somebody who has been here before and looks at nothing: hardly anything is fetched ahead of him. */
async function hurry(page: Page, finger: Finger, address: string): Promise<Record<string, number>> {
  await toTitle(page, address);
  await seatPlayer(page, 0);
  await page.evaluate(match => {
    window.seenAt = { tap: performance.now() };
    // A method, for the compiler wraps named functions in a helper that the page hasn't got.
    const watch = {
      look(): void {
        window.seenAt[rounds.screen ?? ''] ??= performance.now();
        if (rounds.isMatchOn) window.seenAt[match] ??= performance.now();
        requestAnimationFrame(() => watch.look());
      },
    };
    watch.look();
  }, MATCH);
  for (const [button, screen] of [['btn_enter', 'IndexView'], ['humanPattern_btn', 'SelMapView'], ['sure_btn', 'SelRoleView'], ['start_btn', 'GameView']] as const) await finger.tapTo(button, screen);
  return page.evaluate(() => window.seenAt);
}

/** How much longer somebody waits because of files that the browser has already. */
export async function run(): Promise<Figure[]> {
  const game = await playGame(undefined, 'production');
  try {
    const player = await game.browser.newContext({ viewport: { width: 667, height: 375 }, hasTouch: true });
    const page = await player.newPage();
    const finger = new Finger(page);
    await hurry(page, finger, game.address);
    const visits: Record<string, number>[] = [];
    for (let visit = 0; visit < VISITS; visit++) visits.push(await hurry(page, finger, game.address));
    return WAITS.map(({ what, from, to, toldMs }) => {
      const shares = visits.map(seenAt => (seenAt[to]! - seenAt[from]!) / toldMs).sort((a, b) => a - b);
      return { what: `wait for ${what}, as a share of what it takes by itself`, value: shares[Math.floor(VISITS / 2)]!, unit: '', atMost: 1.25 };
    });
  } finally {
    await game.close();
  }
}
