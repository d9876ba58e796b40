import type { CDPSession, Page } from 'playwright-core';
import { playGame } from '../playedGame.ts';
import { Finger } from '../rounds/Finger.ts';
import { seatPlayer, toTitle } from '../rounds/toTitle.ts';
import { WAY_IN } from '../rounds/wayIn.ts';
import type { Figure } from './kit/Figure.ts';

const VISITS = 3;
/** The highest ratio of work to pace. It's above 1, because a busy machine needs up to half as much again for the same work. */
const MOST_WORK = 1.5;
/** Small, because software rendering would be too slow for more. */
const SIZE = { width: 320, height: 180 };

/** The screens for which players wait, and how long that takes by design when nothing has to be loaded. */
const WAITS: Partial<Record<(typeof WAY_IN)[number]['screen'], { to: string; paceMs: number }>> = {
  IndexView: { to: 'home', paceMs: 1490 },
  SelRoleView: { to: 'the castle', paceMs: 3500 },
  GameView: { to: 'opponents and the match', paceMs: 5300 },
};

interface Spent {
  /** Processor time of the page in seconds, which other programs hardly change. */
  work: number;
  wall: number;
}

async function now(session: CDPSession): Promise<Spent> {
  const { metrics } = await session.send('Performance.getMetrics');
  return { work: metrics.find(({ name }) => name === 'TaskDuration')!.value, wall: performance.now() / 1000 };
}

/** Taps on to the match as fast as possible, so that hardly anything can be loaded ahead. */
async function hurry(page: Page, session: CDPSession, address: string): Promise<Spent[]> {
  const finger = new Finger(page);
  await toTitle(page, address);
  await seatPlayer(page, 0);
  const spent: Spent[] = [];
  for (const { button, screen } of WAY_IN) {
    const start = await now(session);
    await finger.tapTo(button, screen);
    const end = await now(session);
    spent.push({ work: end.work - start.work, wall: end.wall - start.wall });
  }
  return spent;
}

/** The lowest value of all visits, because a busy machine can only add time. */
const least = (visits: readonly Spent[][], step: number, kind: keyof Spent): number => Math.min(...visits.map(spent => spent[step]![kind]));

/**
 * Checks that returning players don't wait longer than the screens take by design. They download nothing any more, as
 * `match` shows, so only reading the files is left, which must fit into that time.
 */
export async function run(): Promise<Figure[]> {
  const game = await playGame(undefined, 'production');
  try {
    const player = await game.browser.newContext({ viewport: SIZE, hasTouch: true });
    const page = await player.newPage();
    const session = await player.newCDPSession(page);
    await session.send('Performance.enable', { timeDomain: 'threadTicks' });
    await hurry(page, session, game.address);
    const visits: Spent[][] = [];
    for (let visit = 0; visit < VISITS; visit++) visits.push(await hurry(page, session, game.address));
    return WAY_IN.flatMap(({ screen }, i) => {
      const wait = WAITS[screen];
      if (!wait) return [];
      const pace = wait.paceMs / 1000;
      return [
        { what: `from the tap to ${wait.to}; ${pace} s are its own pace`, value: least(visits, i, 'wall'), unit: 's' },
        { what: 'the work in it, as a share of that pace', value: least(visits, i, 'work') / pace, unit: '', atMost: MOST_WORK },
      ];
    });
  } finally {
    await game.close();
  }
}
