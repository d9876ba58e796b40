import type { Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach, expect, it } from 'vitest';
import type { Rounds } from '../../src/dev/rounds.ts';
import { playGame, type PlayedGame } from '../../tools/playedGame.ts';
import { toTitle } from '../../tools/rounds/toTitle.ts';

/** The game's globals that are used here. */
declare const platform: { playVideo(done: (isWatched: boolean) => void): void };
declare const rounds: Rounds;
declare global {
  interface Window {
    isWatched?: boolean;
    card: WEBGL_lose_context;
  }
}

const SLOW = { timeout: 60_000 };

let game: PlayedGame;
let page: Page;

beforeAll(async () => void (game = await playGame()));
afterAll(() => game?.close());
beforeEach(async () => {
  page = await game.browser.newPage({ viewport: { width: 400, height: 225 } });
  await toTitle(page, game.address);
});
afterEach(() => page.close());

it('a video that was interrupted continues after a tap, and counts as watched', async () => {
  await page.evaluate(() => platform.playVideo(isWatched => (window.isWatched = isWatched)));
  const film = page.locator('.film video');
  await film.waitFor(SLOW);
  const isStill = () => film.evaluate((video: HTMLVideoElement) => video.paused);
  await expect.poll(isStill, SLOW).toBe(false);
  await film.evaluate((video: HTMLVideoElement) => video.pause());
  await page.locator('.film.still').waitFor(SLOW);
  await page.mouse.click(200, 112);
  await expect.poll(isStill, SLOW).toBe(false);
  await expect.poll(() => film.evaluate((video: HTMLVideoElement) => video.duration > 0), SLOW).toBe(true);
  await film.evaluate((video: HTMLVideoElement) => (video.currentTime = video.duration - 0.1));
  await expect.poll(() => page.evaluate(() => window.isWatched), SLOW).toBe(true);
});

it('the game pauses with a message while the graphics context is lost', async () => {
  const time = () => page.evaluate(() => rounds.time);
  await page.evaluate(() => {
    const canvas = document.querySelector<HTMLCanvasElement>('#game')!;
    window.card = canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
    window.card.loseContext();
  });
  await page.locator('#dark.shown').waitFor({ state: 'attached', ...SLOW });
  const stopped = await time();
  await page.waitForTimeout(500);
  expect(await time()).toBe(stopped);
  await page.evaluate(() => window.card.restoreContext());
  await page.locator('#dark:not(.shown)').waitFor({ state: 'attached', ...SLOW });
  await expect.poll(time, SLOW).toBeGreaterThan(stopped);
});

it('after an update the page reloads once if its files are missing', async () => {
  let pages = 0;
  let lists = 0;
  page.on('load', () => pages++);
  // The title already loads this file for the next screens.
  await page.route(/select_xinxi_zhe/, route => (pages < 2 ? route.fulfill({ status: 404 }) : route.continue()));
  // The first request is the page's own. By the second one, which looks for an update, there is a new version.
  await page.route(/version\.json/, async route => {
    if (lists++ === 0) return route.continue();
    const names = (await (await route.fetch()).json()) as Record<string, string>;
    return route.fulfill({ json: { ...names, 'game/fresh.png': 'game/fresh-1.webp' } });
  });
  await toTitle(page, game.address);
  await expect.poll(() => pages, SLOW).toBe(2);
  await page.waitForSelector('html[data-look=reached]', { state: 'attached', ...SLOW });
  await page.waitForTimeout(3000);
  expect(pages).toBe(2);
});
