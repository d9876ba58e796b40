import type { BrowserContext, Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach, expect, it } from 'vitest';
import { playGame, type PlayedGame } from '../../tools/playedGame.ts';
import { Finger } from '../../tools/rounds/Finger.ts';
import { purseOf } from '../../tools/rounds/playRound.ts';
import { seatPlayer, toTitle } from '../../tools/rounds/toTitle.ts';

declare const GameManager: { instance: { onGameEnd(isWon: boolean): void } };

const SLOW = { timeout: 60_000 };
/** The buttons to tap, the screens to which they lead, and a file of each that can't be loaded while the connection is broken. */
const WAY_IN = [
  ['btn_enter', 'IndexView', /home_main_01/],
  ['humanPattern_btn', 'SelMapView', /gameiii\/loading_bg/],
  ['sure_btn', 'SelRoleView', /castle01/],
  ['start_btn', 'GameView', /vs_bg/],
] as const;
const WAY_OUT = [['backBtn', 'FinishView'], ['resume_btn', 'RankGetRewardView'], ['sure_btn', 'IndexView']] as const;
/** Buttons of other screens, and those that close them. */
const ASIDE = [
  ['task_btn', 'btn_close'], ['btn_draw', 'back_btn'], ['shoprole', 'close_btn'], ['btn_treasure', 'close_btn'],
  ['sign_btn', 'back_btn'], ['backpack_btn', 'back_btn'], ['private_Btn', 'btn_close'], ['btn_ageTip', 'no'],
] as const;

let game: PlayedGame;
let player: BrowserContext;
let page: Page;
let finger: Finger;

beforeAll(async () => void (game = await playGame()));
afterAll(() => game?.close());

beforeEach(async () => {
  player = await game.browser.newContext({ viewport: { width: 667, height: 375 }, hasTouch: true });
  page = await player.newPage();
  finger = new Finger(page);
});
afterEach(() => player.close());

const isTold = (isBroken: boolean) => page.waitForSelector(isBroken ? '#offline.shown' : '#offline:not(.shown)', { state: 'attached', ...SLOW });

it('a lost connection is reported at each step, the game continues when it is back, and the reward is never lost', async () => {
  const lacking = new Set(WAY_IN.map(([, , file]) => file));
  await page.route(/./, route => ([...lacking].some(file => file.test(route.request().url())) ? route.abort() : route.continue()));
  await toTitle(page, game.address);
  await seatPlayer(page, 0);
  const before = await purseOf(page);
  for (const [button, screen, file] of WAY_IN) {
    await finger.tap(button);
    await isTold(true);
    lacking.delete(file);
    await finger.tapTo(button, screen);
  }
  await player.setOffline(true);
  await page.evaluate(() => GameManager.instance.onGameEnd(true));
  expect(await finger.comes('CGView')).toBe(true);
  for (const [button, screen] of WAY_OUT) await finger.tapTo(button, screen);
  const after = await purseOf(page);
  expect(after.coins).toBeGreaterThan(before.coins);
  await player.setOffline(false);
  await toTitle(page, game.address);
  expect(await purseOf(page)).toEqual(after);
}, 600_000);

it('all other screens can be closed without a connection', async () => {
  await toTitle(page, game.address);
  await seatPlayer(page, 0);
  await finger.tapTo('btn_enter', 'IndexView');
  await player.setOffline(true);
  for (const [open, leave] of ASIDE) {
    await finger.tap(open);
    await expect.poll(() => finger.screen()).not.toBe('IndexView');
    await finger.tapTo(leave, 'IndexView');
  }
}, 400_000);
