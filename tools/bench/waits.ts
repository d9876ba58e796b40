import type { CDPSession, Page } from 'playwright-core';
import { playGame } from '../playedGame.ts';
import { Finger } from '../rounds/Finger.ts';
import { seatPlayer, toTitle } from '../rounds/toTitle.ts';
import type { Figure } from './Figure.ts';

const VISITS = 3;

/** A tap on the way into a match, and how long it takes to the next screen when everything is there already. */
interface Step {
  button: string;
  screen: string;
  to?: string;
  paceMs?: number;
}

const WAY: readonly Step[] = [
  { button: 'btn_enter', screen: 'IndexView', to: 'home', paceMs: 1490 },
  { button: 'humanPattern_btn', screen: 'SelMapView' },
  { button: 'sure_btn', screen: 'SelRoleView', to: 'the castle', paceMs: 3500 },
  { button: 'start_btn', screen: 'GameView', to: 'opponents and the match', paceMs: 5300 },
];

export const name = 'waits';

interface Spent {
  /** By the page's own work, in seconds of the processor: what else the machine does doesn't count. */
  work: number;
  wall: number;
}

async function now(session: CDPSession): Promise<Spent> {
  const { metrics } = await session.send('Performance.getMetrics');
  return { work: metrics.find(({ name }) => name === 'TaskDuration')!.value, wall: performance.now() / 1000 };
}

/** Somebody who looks at nothing: hardly anything is fetched ahead of him. */
async function hurry(page: Page, session: CDPSession, address: string): Promise<Spent[]> {
  const finger = new Finger(page);
  await toTitle(page, address);
  await seatPlayer(page, 0);
  const spent: Spent[] = [];
  for (const { button, screen } of WAY) {
    const start = await now(session);
    await finger.tapTo(button, screen);
    const end = await now(session);
    spent.push({ work: end.work - start.work, wall: end.wall - start.wall });
  }
  return spent;
}

const middle = (values: number[]): number => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

/** Whether those who have been here before wait longer than the screens' own pace, because of files that the browser has already. */
export async function run(): Promise<Figure[]> {
  const game = await playGame(undefined, 'production');
  try {
    const player = await game.browser.newContext({ viewport: { width: 667, height: 375 }, hasTouch: true });
    const page = await player.newPage();
    const session = await player.newCDPSession(page);
    await session.send('Performance.enable', { timeDomain: 'threadTicks' });
    await hurry(page, session, game.address);
    const visits: Spent[][] = [];
    for (let visit = 0; visit < VISITS; visit++) visits.push(await hurry(page, session, game.address));
    return WAY.flatMap(({ to, paceMs }, i) => {
      if (!paceMs) return [];
      const pace = paceMs / 1000;
      return [
        { what: `from the tap to ${to}; ${pace} s are its own pace`, value: middle(visits.map(spent => spent[i]!.wall)), unit: 's' },
        { what: 'the work in it, as a share of that pace', value: middle(visits.map(spent => spent[i]!.work)) / pace, unit: '', atMost: 1 },
      ];
    });
  } finally {
    await game.close();
  }
}
