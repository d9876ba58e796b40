import type { BrowserContext, Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, it } from 'vitest';
import type { HostName } from '../../src/hosts/Deployment.ts';
import { Finger } from '../../tools/rounds/Finger.ts';
import { listenForTrouble } from '../../tools/playedGame.ts';
import { purseOf } from '../../tools/rounds/playRound.ts';
import { seatPlayer } from '../../tools/rounds/toTitle.ts';
import { WAY_IN } from '../../tools/rounds/wayIn.ts';
import { playHosts, type PlayedHosts } from './standIn/playHost.ts';
import { toHostTitle } from './standIn/toHostTitle.ts';

declare const host: { raise(news: 'Show' | 'Hide'): void; events: { name: string }[]; scope: { clock: { isPaused: boolean }; sounds: { context: { state: string } } } };
declare const UserData: { instance: { canSign: boolean } };
declare const GameManager: { instance: { onGameEnd(isWon: boolean): void } };

const OTHERS: HostName[] = ['qq', 'bytedance', 'oppo', 'vivo', 'xiaomi'];

let played: PlayedHosts;
let player: BrowserContext;

beforeAll(async () => void (played = await playHosts(['wechat', ...OTHERS])), 300_000);
afterAll(() => played?.close());
afterEach(() => player.close());

async function open(name: HostName): Promise<{ page: Page; trouble: string[] }> {
  player = await played.browser.newContext({ viewport: { width: 667, height: 375 }, hasTouch: true });
  const page = await player.newPage();
  const trouble = listenForTrouble(page);
  await toHostTitle(page, played.addressOf(name));
  const { width, height } = await page.evaluate(() => {
    const screen = document.querySelector('canvas')!;
    return { width: screen.width, height: screen.height };
  });
  expect(width).toBeGreaterThan(height);
  return { page, trouble };
}

it('in a mini-game host a match can be played by touch, a video doubles the reward, and a new device restores the profile', async () => {
  const { page, trouble } = await open('wechat');
  const finger = new Finger(page);
  await seatPlayer(page, 0);
  await finger.tapTo('btn_enter', 'IndexView');
  await page.evaluate(() => (UserData.instance.canSign = true));
  await finger.tapTo('sign_btn', 'SignView');
  await finger.tapTo('d1', 'GetRewardView');
  await expect.poll(() => page.locator('.ad:not([hidden])').allTextContents()).toEqual(['banner']);
  await finger.tapTo('sure_btn', 'SignView');
  await finger.tapTo('back_btn', 'IndexView');
  const before = await purseOf(page);
  for (const { button, screen } of WAY_IN) await finger.tapTo(button, screen);
  // These ads were shown beside the choice of the map, and are hidden now.
  const areHidden = await page.locator('.ad').evaluateAll(ads => Object.fromEntries(ads.map(ad => [ad.textContent, (ad as HTMLElement).hidden])));
  expect(areHidden).toMatchObject({ banner: true, 'custom 2': true });

  const isAtRest = () => page.evaluate(() => [host.scope.clock.isPaused, host.scope.sounds.context.state]);
  await page.evaluate(() => host.raise('Hide'));
  await expect.poll(isAtRest).toEqual([true, 'suspended']);
  await page.evaluate(() => host.raise('Show'));
  await expect.poll(isAtRest).toEqual([false, 'running']);

  await page.evaluate(() => GameManager.instance.onGameEnd(true));
  expect(await finger.comes('CGView')).toBe(true);
  await finger.tapTo('backBtn', 'FinishView');
  await finger.tapTo('resume_btn', 'RankGetRewardView');
  const earned = (await purseOf(page)).coins - before.coins;
  await finger.tap('double_btn');
  await page.tap('#film [name=end]');
  expect(await finger.comes('IndexView')).toBe(true);
  const after = await purseOf(page);
  expect(after.coins - before.coins).toBe(2 * earned);
  expect(await page.evaluate(() => host.events.map(({ name }) => name))).toContain('stage_e');

  await toHostTitle(page, played.addressOf('wechat'));
  expect(await purseOf(page)).toEqual(after);
  // Simulates another device: the server recognises the player by the host's log-in.
  await page.evaluate(() => Object.keys(localStorage).forEach(key => key.startsWith('host:') && localStorage.removeItem(key)));
  await toHostTitle(page, played.addressOf('wechat'));
  await expect.poll(() => purseOf(page)).toEqual(after);
  expect(trouble).toEqual([]);
}, 900_000);

it.each(OTHERS)('the same script starts on %s', async name => {
  const { trouble } = await open(name);
  expect(trouble).toEqual([]);
}, 240_000);

it('a device without WebGL 2 gets a message', async () => {
  player = await played.browser.newContext({ viewport: { width: 667, height: 375 } });
  const page = await player.newPage();
  await page.goto(`${played.addressOf('wechat')}&webgl2=0`);
  const isLit = () => page.evaluate(() => {
    const screen = document.querySelector('canvas');
    const pixels = screen && CanvasRenderingContext2D.prototype.getImageData.call(screen.getContext('2d')!, 0, 0, screen.width, screen.height).data;
    return pixels?.some((value, i) => i % 4 < 3 && value > 100) ?? false;
  });
  await expect.poll(isLit).toBe(true);
});
