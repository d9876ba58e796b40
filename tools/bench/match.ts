import type { Page } from 'playwright-core';
import { playGame } from '../playedGame.ts';
import { Finger } from '../rounds/Finger.ts';
import { seatPlayer, toTitle } from '../rounds/toTitle.ts';
import { WAY_IN } from '../rounds/wayIn.ts';
import type { Figure } from './kit/Figure.ts';

const SIZE = { width: 667, height: 375 };

/** Goes from the title into a running match by touch. Returns what was downloaded meanwhile. */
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

/**
 * Measures the downloads up to the first match, for new players and for those who have been here before, whose opponents may
 * still be new.
 */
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
