import type { Page } from 'playwright-core';
import { playGame } from '../playedGame.ts';
import { Finger } from '../rounds/Finger.ts';
import { seatPlayer, toTitle } from '../rounds/toTitle.ts';
import { WAY_IN } from '../rounds/wayIn.ts';
import type { Figure } from './kit/Figure.ts';

const SIZE = { width: 667, height: 375 };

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
  await toTitle(page, address);
  await seatPlayer(page, 0);
  const finger = new Finger(page);
  for (const { button, screen } of WAY_IN) await finger.tapTo(button, screen);
  await network.detach();
  return { files, bytes };
}

/** What it takes to get into the first match, and what a player who has been here before still fetches: one of his opponents may be new. */
export async function run(): Promise<Figure[]> {
  const game = await playGame(undefined, 'production');
  try {
    const player = await game.browser.newContext({ viewport: SIZE, hasTouch: true });
    const page = await player.newPage();
    const first = await play(page, game.address);
    const later = await play(page, game.address);
    return [
      { what: 'download of a first visit, up to the first match', value: first.bytes / 1e6, unit: 'MB', atMost: 20 },
      { what: 'requests of a first visit, up to the first match', value: first.files, unit: '', atMost: 600 },
      { what: 'download of a later visit, up to a match', value: later.bytes / 1e6, unit: 'MB', atMost: 0.4 },
    ];
  } finally {
    await game.close();
  }
}
