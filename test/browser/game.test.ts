import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { BrowserContext, Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach, expect, it } from 'vitest';
import { describeMatch } from '../../src/dev/describeMatch.ts';
import { bootGame } from '../../tools/matches/boot.ts';
import { useOlderBrowser, type OlderBrowser } from './olderBrowser.ts';
import { listenForTrouble, playGame, type PlayedGame } from '../../tools/playedGame.ts';

/** The game's globals that are used here. */
declare const UserData: { instance: { gold: number; gameTimes: number } };
declare const UIMgr: { topUI(): { $uiConfig: { class: string }; btn_enter?: { visible: boolean } } | undefined };
declare const GameManager: { instance: { roleEntity: { sp: { transform: { position: { toArray(): number[] } } } } | null } };

const WINDOW = { width: 1334, height: 750 };
/** For tests in which the picture doesn't matter: fewer pixels are drawn faster. */
const SMALL = { width: 667, height: 375 };
/** Points to tap in the small window, and the screens to which they lead. */
const WAY = [
  [[333, 298], 'IndexView'],
  [[421, 337], 'SelMapView'],
  [[535, 334], 'SelRoleView'],
  [[589, 338], 'GameView'],
] as const;
const ACCOUNT = '_serveAccountId';
const SLOW = { timeout: 60_000 };

let game: PlayedGame;
let player: BrowserContext;
let page: Page;
let trouble: string[];

beforeAll(async () => void (game = await playGame()));
afterAll(() => game?.close());

beforeEach(async () => {
  player = await game.browser.newContext({ viewport: WINDOW });
  page = await player.newPage();
  trouble = listenForTrouble(page);
});

afterEach(async () => {
  await player.close();
  expect(trouble).toEqual([]);
});

/** Taps until this screen is open, because nothing can be pressed while a page fades. */
async function tapUntil([x, y]: readonly [number, number], screen: string): Promise<void> {
  const shown = () => page.evaluate(() => UIMgr.topUI()?.$uiConfig.class);
  await expect.poll(() => page.mouse.click(x, y).then(shown), { ...SLOW, interval: 3000 }).toBe(screen);
}

/** Opens the title by `?look=title`, which also closes the notes of the day. */
async function toTitle(on = page): Promise<void> {
  await on.goto(`${game.address}?look=title`);
  await on.waitForSelector('html[data-look=reached]', { state: 'attached', ...SLOW });
}

async function isOnServer(text: RegExp): Promise<boolean> {
  return text.test(await readFile(join(game.data, 'players.mdb'), 'latin1'));
}

it("the page's splash picture is replaced by the same picture in the game", async () => {
  await page.goto(game.address, { waitUntil: 'commit' });
  const splash = page.locator('#splash');
  await expect.poll(() => splash.evaluate((picture: HTMLImageElement) => picture.complete && picture.naturalHeight)).toBeGreaterThan(0);
  const place = await splash.boundingBox();
  await splash.waitFor({ state: 'detached' });
  // 0.6 of its size on a stage that is as high as the window.
  expect(place!.height).toBeCloseTo(450, 0);
  expect(place!.x + place!.width / 2).toBeCloseTo(667, 0);
});

it("only the first uncaught error of the game's own script is shown in an alert", async () => {
  const alerts: string[] = [];
  page.on('dialog', dialog => {
    alerts.push(dialog.message());
    void dialog.accept();
  });
  await page.goto(game.address);
  await page.locator('#splash').waitFor({ state: 'detached' });
  const script = await page.locator('script[type=module]').evaluate((each: HTMLScriptElement) => each.src);
  const run = (code: string, source = '') =>
    page.evaluate(text => {
      const isReported = new Promise(done => ['error', 'unhandledrejection'].forEach(type => addEventListener(type, done, { once: true })));
      document.body.append(Object.assign(document.createElement('script'), { text }));
      return isReported.then(() => {});
    }, `${code}\n//# sourceURL=${source}`);
  await run("throw new Error('of an extension')");
  await run('new ResizeObserver(([{ target }]) => (target.style.width = `${target.clientWidth - 1}px`)).observe(document.body)', script);
  await run("Promise.reject(new DOMException('no sound yet', 'NotAllowedError'))", script);
  expect(alerts).toEqual([]);
  await run("void (async () => { throw new Error('first'); })()", script);
  await run("throw new Error('second')", script);
  expect(alerts).toEqual([expect.stringContaining('first')]);
  trouble.length = 0;
});

it.each<[string, OlderBrowser?]>([
  ['this browser'],
  ['Chrome 80', { name: 'chrome', version: 80 }],
  ['Firefox 93', { name: 'firefox', version: 93 }],
  ['Safari 15', { name: 'safari', version: 15 }],
])('with the functions of %s, four taps lead from the title into a match, where keys walk the hider', async (_name, older) => {
  if (older) await useOlderBrowser(player, older);
  const place = () => page.evaluate(() => GameManager.instance.roleEntity!.sp.transform.position.toArray());
  await page.setViewportSize(SMALL);
  await toTitle();
  // A player who isn't new, and for whom no popups open.
  await page.evaluate(() => Object.assign(UserData.instance, { isnoviciate: false, roleSkins: [100102], is20230714first: false, canSign: false, isHideModeFirst: false }));
  for (const [place, screen] of WAY) await tapUntil(place, `script/${screen}`);
  await page.waitForFunction(() => GameManager.instance.roleEntity, undefined, SLOW);
  // The player can't walk before the opening shot is over.
  await page.keyboard.down('w');
  const start = await place();
  await expect.poll(async () => Math.hypot(...(await place()).map((at, i) => at - start[i]!)), SLOW).toBeGreaterThan(1);
  await page.keyboard.up('w');
}, 240_000);

it('browsers that can not decode the pictures as needed show a message', async () => {
  await page.addInitScript(() => {
    const decode = createImageBitmap.bind(window);
    // Like Firefox up to version 92.
    window.createImageBitmap = (picture: ImageBitmapSource, ...rest: unknown[]) => (rest.length > 0 ? Promise.reject(new TypeError('Too many arguments')) : decode(picture));
  });
  await page.goto(game.address);
  await page.locator('#trouble').waitFor();
  expect(trouble.splice(0).join()).toContain('Too many arguments');
});

it('a match with the same seed is identical in the browser and in Node', async () => {
  await page.setViewportSize(SMALL);
  await page.goto(`${game.address}?look=match-told`);
  await page.waitForSelector('html[data-look=reached]', { state: 'attached', timeout: 240_000 });
  const inPage = await page.evaluate(() => document.documentElement.dataset['told']!);
  await bootGame();
  expect(inPage.split('\n')).toEqual((await describeMatch(1, 120)).split('\n'));
}, 360_000);

it('coins are kept after a reload, and if the browser only remembers the account', async () => {
  const gold = () => page.evaluate(() => UserData.instance.gold);
  await toTitle();
  await page.evaluate(() => void (UserData.instance.gold += 500));
  await toTitle();
  expect(await gold()).toBe(500);
  // Each start synchronises the profile with the server.
  await expect.poll(() => isOnServer(/_gold\W+500\b/), SLOW).toBe(true);

  await page.evaluate(account => {
    const id = localStorage.getItem(account)!;
    localStorage.clear();
    localStorage.setItem(account, id);
  }, ACCOUNT);
  await toTitle();
  await expect.poll(gold, SLOW).toBe(500);
});

it("players can't open developers' places, which change the profile", async () => {
  await page.goto(`${game.address.replace('localhost', '127.0.0.1')}?look=backpack`);
  await page.waitForFunction(() => 'UIMgr' in window && UIMgr.topUI()?.btn_enter?.visible, undefined, SLOW);
  expect(await page.evaluate(() => document.documentElement.dataset['places'])).toBeUndefined();
});

it('only the tab that was opened last continues to play and to store data', async () => {
  await toTitle();
  const second = await player.newPage();
  await toTitle(second);
  await second.evaluate(() => void (UserData.instance.gold = 70));
  await page.evaluate(() => void (UserData.instance.gold = 5));
  await toTitle(second);
  expect(await second.evaluate(() => UserData.instance.gold)).toBe(70);
});
