import type { DrawCost } from '../../src/dev/DrawCount.ts';
import { playGame } from '../playedGame.ts';
import type { Figure } from './kit/Figure.ts';

const REACH_MS = 240_000;

/** What the HUD adds to a frame of a match. */
export async function run(): Promise<Figure[]> {
  const game = await playGame(undefined, 'production');
  try {
    const page = await game.browser.newPage({ viewport: { width: 1334, height: 750 } });
    await page.goto(`${game.address}?look=hud-costs`);
    const told = await page.waitForFunction(() => document.documentElement.dataset['costs'], undefined, { timeout: REACH_MS });
    const { ms, draws } = JSON.parse((await told.jsonValue())!) as DrawCost & { ms: number };
    return [
      { what: 'the whole HUD, a frame (aim: 1)', value: ms, unit: 'ms' },
      { what: 'draw calls of the whole HUD', value: draws, unit: '', atMost: 40 },
    ];
  } finally {
    await game.close();
  }
}
