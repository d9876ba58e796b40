import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { openPage, type OpenPage } from './openPage.ts';
import type { ScenesPage } from './pages/scenes.ts';

declare const scenes: ScenesPage;

let opened: OpenPage;
let page: Page;

beforeAll(async () => {
  opened = await openPage('scenes', { width: 178, height: 100 });
  page = opened.page;
});

afterAll(() => opened?.close());

const RED = '255,0,0';
const BLUE = '0,0,255';

/** The largest difference in any channel of any colour. */
function difference(some: string[], others: string[]): number {
  const parts = others.join().split(',').map(Number);
  return Math.max(...some.join().split(',').map((part, i) => Math.abs(Number(part) - parts[i]!)));
}

it('a scene is drawn between what lies below it and what lies above', async () => {
  const [left, middle, right] = await page.evaluate(() => scenes.look());
  expect([left, right]).toEqual([BLUE, RED]);
  expect([BLUE, RED]).not.toContain(middle);
});

it.each(['hunter', 'crystal'] as const)('the player sees his own figure through a %s', async cover => {
  expect(await page.evaluate(which => scenes.seenBehind(which), cover)).toBeGreaterThan(0.8);
});

it('a lantern hides nothing when it is close to the camera', async () => {
  const [near, far] = await page.evaluate(() => [0.5, 1.2].map(away => scenes.seenPastLantern(away)));
  expect(near).toBeGreaterThan(0.95);
  expect(far).toBeLessThan(0.95);
});

it("a hunter's own umbrella hides nothing when it is close to the camera", async () => {
  expect(await page.evaluate(() => scenes.seenThroughUmbrella())).toBeGreaterThan(0.8);
});

it.each(['Ys_mask', 'r_2002_skill_cam', 'ef_2d_buff_inv3006'])('the overlay %s is visible while the camera follows the player', async overlay => {
  expect(await page.evaluate(name => scenes.tintedBy(name), overlay)).toBeGreaterThan(0.1);
});

it('200 models leave nothing more behind than the first', async () => {
  const first = await page.evaluate(() => scenes.use(1));
  expect(Math.min(...first)).toBeGreaterThan(0);
  expect(await page.evaluate(() => scenes.use(14))).toEqual(first);
});

it('everything is drawn again after the context was lost', async () => {
  const before = await page.evaluate(() => scenes.look());
  await page.evaluate(() => scenes.loseContext());
  // It takes time, because pictures are loaded again. The second drawing may be rounded differently.
  await expect.poll(async () => difference(await page.evaluate(() => scenes.look()), before), { timeout: 60_000 }).toBeLessThanOrEqual(2);
});

it('without a complaint', () => expect(opened.complaints).toEqual([]));
