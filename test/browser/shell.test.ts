import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium as launcher, type Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { listen, type Listening } from '../../server/listen.ts';
import { Pages } from '../../server/Pages.ts';
import { BROWSER_FLAGS, chromium } from '../../tools/browser.ts';
import { buildShell } from '../../tools/build/hosts/buildShell.ts';
import { listenForTrouble } from '../../tools/playedGame.ts';

declare const UIMgr: { topUI(): { btn_enter?: { visible: boolean } } | undefined };
declare const platform: { platType: number };
declare const UserData: { instance: { userId: number } };

const SHELL = 9001;

let folder: string;
let server: Listening;
let files: Listening;
let browser: Browser;

beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'quillmarsh-'));
  const serve = (name: string) => listen({ pages: new Pages(join(folder, 'pages')), data: join(folder, name), settingsFile: join(folder, `${name}.json`), port: 0 });
  [server, files] = [await serve('game'), await serve('files')];
  await buildShell(join(folder, 'pages'), server.address);
  // Like the shell, lets the page read its own files.
  browser = await launcher.launch({ executablePath: chromium(), args: [...BROWSER_FLAGS, '--allow-file-access-from-files'] });
});
afterAll(async () => {
  await browser?.close();
  await Promise.all([server?.close(), files?.close()]);
  await rm(folder, { recursive: true, force: true });
});

/** Offers the two classes that the shell gives its page. */
function offerShell(): void {
  const answers: Record<string, unknown> = { getisdebug: false, sendIMei: 'device-7', login: 'true' };
  const createClass = () => ({
    call: (method: string) => answers[method],
    callWithBack: (back: (answer: unknown) => void, method: string) => void setTimeout(() => back(answers[method]), 50),
  });
  Object.assign(window, { conch: {}, PlatformClass: { createClass } });
}

it.each([
  ['from its files', () => pathToFileURL(join(folder, 'pages/index.html')).href],
  ['from an address', () => files.address],
])('the Android shell starts the game %s, and logs in to another server', async (_way, address) => {
  const context = await browser.newContext({ viewport: { width: 667, height: 375 }, hasTouch: true });
  const page = await context.newPage();
  const trouble = listenForTrouble(page);
  await page.addInitScript(offerShell);
  await page.goto(address());
  await page.waitForFunction(() => 'UIMgr' in window && UIMgr.topUI()?.btn_enter?.visible, undefined, { timeout: 110_000 });
  expect(await page.evaluate(() => platform.platType)).toBe(SHELL);
  await page.waitForFunction(() => UserData.instance.userId > 0);
  expect(trouble).toEqual([]);
  await context.close();
}, 240_000);
