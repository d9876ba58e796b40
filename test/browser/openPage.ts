import { chromium as browser, type Page } from 'playwright-core';
import { createServer } from 'vite';
import { BROWSER_FLAGS, chromium } from '../../tools/browser.ts';
import { listenForTrouble } from '../../tools/playedGame.ts';

export interface OpenPage {
  page: Page;
  complaints: string[];
  close(): Promise<void>;
}

/** Opens one of `pages/`, straight from its sources, and waits until it's ready. */
export async function openPage(name: string, viewport: { width: number; height: number }): Promise<OpenPage> {
  const server = await createServer({ server: { port: 0, hmr: false, watch: null }, logLevel: 'error' });
  await server.listen();
  const running = await browser.launch({ executablePath: chromium(), args: BROWSER_FLAGS });
  const page = await running.newPage({ viewport });
  const complaints = listenForTrouble(page);
  await page.goto(new URL(`/test/browser/pages/${name}.html`, server.resolvedUrls!.local[0]).href);
  await page.evaluate('ready');
  const close = async () => {
    await running.close();
    await server.close();
  };
  return { page, complaints, close };
}
