import type { Page } from 'playwright-core';
import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import { openPage, type OpenPage } from './openPage.ts';
import type { StagePage } from './pages/stage.ts';

declare const stagePage: StagePage;

const WIDE = { width: 800, height: 375 };
const TALL = { width: 375, height: 800 };
const GROUND = '0,0,128';
const RED = '255,0,0';

let opened: OpenPage;
let page: Page;

beforeAll(async () => {
  opened = await openPage('stage', WIDE);
  page = opened.page;
});

beforeEach(() => page.setViewportSize(WIDE));

afterAll(() => opened?.close());

it.each<[string, Parameters<StagePage['showBox']>, string[]]>([
  ['plain', [{}], [RED, RED, GROUND]],
  ['see-through', [{ alpha: 0.6 }], ['153,0,51', '153,0,51', GROUND]],
  ['adds its light', [{ blendMode: 'lighter' }], ['255,0,128', '255,0,128', GROUND]],
  ['turned about its middle', [{ x: 200, y: 200, anchorX: 0.5, anchorY: 0.5, rotation: 45 }], [RED, GROUND, RED]],
  ['masked by a disc', [{}, 40], [RED, GROUND, GROUND]],
  ['switched off', [{ active: false }], [GROUND, GROUND, GROUND]],
])('a box is drawn correctly in wide and tall windows: %s', async (_case, box, colours) => {
  for (const size of [WIDE, TALL]) {
    await page.setViewportSize(size);
    await page.evaluate(props => stagePage.showBox(...props), box);
    // The box's centre, its corner, and a point to its right.
    await expect.poll(() => page.evaluate(() => stagePage.look([200, 200], [155, 155], [260, 200]))).toEqual(colours);
  }
});

it('a grey node has no colours', async () => {
  await page.evaluate(() => stagePage.showBox({ gray: true }));
  const [red, green, blue] = (await page.evaluate(() => stagePage.look([200, 200])))[0]!.split(',');
  expect([green, blue]).toEqual([red, red]);
});

it('in a grey node, parts after one with a picture as its mask are grey too, and in the right place', async () => {
  await page.evaluate(() => stagePage.showGreyHalves());
  const [left, right, corner] = await page.evaluate(() => stagePage.look([175, 200], [225, 200], [25, 50]));
  expect([right, corner]).toEqual([left, GROUND]);
  expect(new Set(left!.split(',')).size).toBe(1);
});

it('panels hide what is outside them, also without a stencil buffer', async () => {
  const bare = await page.context().browser()!.newPage({ viewport: WIDE });
  await bare.addInitScript(() => {
    const { getContext } = HTMLCanvasElement.prototype as { getContext(this: HTMLCanvasElement, kind: string, options?: object): RenderingContext | null };
    Object.assign(HTMLCanvasElement.prototype, {
      getContext(this: HTMLCanvasElement, kind: string, options?: object) {
        return getContext.call(this, kind, { ...options, stencil: false });
      },
    });
  });
  await bare.goto(page.url());
  await bare.evaluate('ready');
  for (const each of [page, bare]) {
    await each.evaluate(() => stagePage.showPanel());
    expect(await each.evaluate(() => stagePage.look([175, 170], [225, 170], [175, 210]))).toEqual([RED, GROUND, GROUND]);
  }
  await bare.close();
});

it('several sounds at once do not distort, and a single one keeps its volume', async () => {
  const cries = (count: number) => page.evaluate(count => stagePage.hearTogether('/soundsP2/hitBoy1.mp3', count), count);
  const [made, heard] = await cries(1);
  expect(heard).toBeCloseTo(made, 2);
  const [sum, limited] = await cries(3);
  expect(sum).toBeGreaterThan(1.5);
  expect(limited).toBeLessThan(1);
});

it('letters appear when their part of the font is loaded, and no other parts are', async () => {
  const rareParts = () => page.evaluate(() => [...document.fonts].filter(({ family, status }) => family.includes('Rare') && status !== 'unloaded').length);
  const write = async (text: string) => {
    await page.evaluate(text => stagePage.showText(text), text);
    await expect.poll(() => page.evaluate(() => stagePage.ink())).toBeGreaterThan(500);
  };
  await write('水晶\n城堡');
  expect(await rareParts()).toBe(0);
  await write('鹦鹉');
  await expect.poll(() => page.evaluate(() => document.fonts.check('700 20px "Rare Letters"', '鹦鹉'))).toBe(true);
  const parts = await rareParts();
  expect(parts).toBeGreaterThan(0);
  await write('逃生之门');
  expect(await rareParts()).toBe(parts);
});

it('a long text is visible at every scroll position', async () => {
  await expect.poll(() => page.evaluate(() => Math.min(...stagePage.scrollText()))).toBeGreaterThan(500);
});

it('several pictures can be lost at the same time', () => page.evaluate(() => stagePage.losePictures()));

it('pictures are only kept on the graphics card, and restored after the context was lost', async () => {
  expect(await page.evaluate(() => stagePage.showPicture())).toBe(false);
  const look = () => page.evaluate(() => stagePage.look([200, 175], [170, 200]));
  const before = await look();
  expect(new Set([...before, GROUND]).size).toBe(3);
  await page.evaluate(() => stagePage.loseCard());
  await expect.poll(look).toEqual(before);
});

it.each([['wide', WIDE], ['tall', TALL]])('the player writes into a field of a %s window', async (_case, size) => {
  await page.setViewportSize(size);
  await page.evaluate(() => new Promise(requestAnimationFrame));
  await page.evaluate(() => stagePage.showField());
  const tap = async (x: number, y: number) => {
    const point = await page.evaluate(([x, y]) => stagePage.toWindow(x!, y!), [x, y]);
    await page.mouse.click(point.x, point.y);
  };
  await tap(500, 130);
  await page.keyboard.type('ab夜莺');
  await tap(100, 600);
  expect(await page.evaluate(() => stagePage.written())).toBe('ab夜');
  expect(await page.locator('input').count()).toBe(0);
});

it('50 screens keep no more pictures than ten', async () => {
  const afterTen = await page.evaluate(() => stagePage.useScreens(10));
  expect(afterTen).toBeGreaterThan(0);
  expect(await page.evaluate(() => stagePage.useScreens(50))).toBe(afterTen);
});

it('without a complaint', () => expect(opened.complaints).toEqual([]));
