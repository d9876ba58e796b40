import { chromium as browser, type Browser, type Page } from 'playwright-core';
import { createServer, type ViteDevServer } from 'vite';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { BROWSER_FLAGS, chromium } from '../../tools/browser.ts';
import type { ScenesPage } from './pages/scenes.ts';

declare const scenes: ScenesPage;
declare const ready: Promise<void>;

let server: ViteDevServer;
let running: Browser;
let page: Page;
const complaints: string[] = [];

beforeAll(async () => {
  server = await createServer({ server: { port: 0, hmr: false, watch: null }, logLevel: 'error' });
  await server.listen();
  running = await browser.launch({ executablePath: chromium(), args: BROWSER_FLAGS });
  page = await running.newPage({ viewport: { width: 178, height: 100 } });
  page.on('pageerror', error => complaints.push(error.message));
  page.on('console', message => message.type() === 'error' && complaints.push(message.text()));
  await page.goto(new URL('/test/browser/pages/scenes.html', server.resolvedUrls!.local[0]).href);
  await page.evaluate(() => ready);
});

afterAll(async () => {
  await running?.close();
  await server?.close();
});

const RED = '255,0,0';
const BLUE = '0,0,255';

/** The largest difference in any part of any colour. */
function difference(some: string[], others: string[]): number {
  const parts = others.join().split(',').map(Number);
  return Math.max(...some.join().split(',').map((part, i) => Math.abs(Number(part) - parts[i]!)));
}

it('a scene is drawn between what lies below it and what lies above', async () => {
  const [left, middle, right] = await page.evaluate(() => scenes.look());
  expect([left, right]).toEqual([BLUE, RED]);
  expect([BLUE, RED]).not.toContain(middle);
});

it('two hundred models leave nothing that the first didn’t leave', async () => {
  const first = await page.evaluate(() => scenes.use(1));
  expect(Math.min(...first)).toBeGreaterThan(0);
  expect(await page.evaluate(() => scenes.use(14))).toEqual(first);
});

it('everything is drawn again after the context was lost', async () => {
  const before = await page.evaluate(() => scenes.look());
  await page.evaluate(() => scenes.loseContext());
  // Pictures are fetched anew. Drawing twice may round differently.
  await expect.poll(async () => difference(await page.evaluate(() => scenes.look()), before), { timeout: 60_000 }).toBeLessThanOrEqual(2);
});

it('without a complaint', () => expect(complaints).toEqual([]));
