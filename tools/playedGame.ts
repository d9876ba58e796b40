import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium as launcher, type Browser, type Page } from 'playwright-core';
import { listen } from '../server/listen.ts';
import { Pages } from '../server/Pages.ts';
import { BROWSER_FLAGS, chromium } from './browser.ts';

/** The built game on a server of its own, and a browser to play it. */
export interface PlayedGame {
  address: string;
  browser: Browser;
  /** The folder with this server's players and settings. It's deleted by `close`. */
  data: string;
  close(): Promise<void>;
}

/** Builds the game into this folder, so that several builds can run at the same time. */
export function buildPages(folder: string, mode: 'quick' | 'production' = 'quick'): void {
  execFileSync('npx', ['--no-install', 'vite', 'build', '--bypass-lock', '--mode', mode, '--logLevel', 'error', '--outDir', folder, '--emptyOutDir'], { stdio: 'inherit' });
}

/** Serves the game in `pages`, or builds one first. In mode `production` its files are packed as players get them. */
export async function playGame(pages?: string, mode: 'quick' | 'production' = 'quick'): Promise<PlayedGame> {
  if (pages && !existsSync(join(pages, 'index.html'))) throw new Error(`There's no game in ${pages}. Run npm run build first.`);
  const data = await mkdtemp(join(tmpdir(), 'quillmarsh-'));
  const built = pages ?? join(data, 'pages');
  if (!pages) buildPages(built, mode);
  const server = await listen({ pages: new Pages(built), data, settingsFile: join(data, 'settings.json'), port: 0 });
  const browser = await launcher.launch({ executablePath: chromium(), args: BROWSER_FLAGS });
  const close = async () => {
    await browser.close();
    await server.close();
    await rm(data, { recursive: true, force: true });
  };
  return { address: server.address, browser, data, close };
}

/** Collects all errors of a page from now on. */
export function listenForTrouble(page: Page): string[] {
  const complaints: string[] = [];
  page.on('console', message => message.type() === 'error' && complaints.push(`${message.text()} ${message.location().url}`));
  page.on('pageerror', error => complaints.push(error.stack ?? error.message));
  return complaints;
}
