import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import type { IncomingMessage } from 'node:http';
import { tmpdir } from 'node:os';
import { basename, join } from 'node:path';
import { chromium as launcher, type Browser, type Page } from 'playwright-core';
import { createServer, type ViteDevServer } from 'vite';
import { listen, type Listening } from '../../../server/listen.ts';
import { pythonWith } from '../../python.mjs';
import { BROWSER_FLAGS, chromium } from '../../../tools/browser.ts';

const HERE = '/art/pictures/studio';
const RAW = '/studio-raw/';
const PATIENCE_MS = 300_000;
/** Time until the reflections on the floors are ready. */
const SETTLED_MS = 3000;

/** Runs the game from its sources in a browser, to take pictures in it. */
export class Studio {
  private readonly pages = new Map<string, Promise<Page>>();
  private readonly python = pythonWith('numpy', 'scipy', 'PIL');
  private count = 0;

  private constructor(
    private readonly raw: string,
    private readonly sources: ViteDevServer,
    private readonly game: Listening,
    private readonly browser: Browser,
  ) {}

  static async open(): Promise<Studio> {
    const raw = mkdtempSync(join(tmpdir(), 'studio-'));
    const sources = await createServer({ server: { middlewareMode: true, hmr: false, ws: false }, logLevel: 'error' });
    const serve = async (path: string, request: IncomingMessage, response: Parameters<typeof sources.middlewares>[1]) => {
      if (!path.startsWith(RAW)) return void sources.middlewares(request, response);
      writeFileSync(join(raw, path.slice(RAW.length)), await bodyOf(request));
      response.end();
    };
    const game = await listen({ pages: { serve }, data: join(raw, 'players'), settingsFile: join(raw, 'settings.json'), port: 0 });
    return new Studio(raw, sources, game, await launcher.launch({ executablePath: chromium(), args: BROWSER_FLAGS }));
  }

  /** Takes a picture with the current version of its script. Drafts are smaller and faster. */
  async take(name: string, folder: string, isDraft = false): Promise<void> {
    const script = Studio.scriptOf(name)!;
    const place = script.split(/[\\/]/)[0]!;
    if (!this.pages.has(place)) this.pages.set(place, this.enter(place));
    const page = await this.pages.get(place)!;
    const [, , model = ''] = parse(name);
    await page.evaluate(`(async () => {
      const { shoot } = await import('${HERE}/kit/shoot.ts');
      await shoot(await import('${HERE}/set/${script}?${this.count++}'), '${model}', ${isDraft}, '${RAW}${name}');
    })()`);
    mkdirSync(folder, { recursive: true });
    execFileSync(this.python, [join(import.meta.dirname, 'grade.py'), join(this.raw, name), join(folder, `${name}.png`)], { stdio: 'inherit' });
  }

  async close(): Promise<void> {
    await this.browser.close();
    await this.sources.close();
    await this.game.close();
    rmSync(this.raw, { recursive: true });
  }

  /** The path of a picture's script. Its folder is named after the place in the game where the picture is taken. */
  static scriptOf(name: string): string | undefined {
    return readdirSync(join(import.meta.dirname, 'set'), { recursive: true, encoding: 'utf8' }).find(file => basename(file) === `${parse(name)[1]}.ts`);
  }

  /**
   * Opens the game at this place. The window has the widest aspect ratio of all pictures, because the game doesn't draw
   * anything outside it.
   */
  private async enter(place: string): Promise<Page> {
    const page = await this.browser.newPage({ viewport: { width: 600, height: 250 } });
    // Ignores errors of Vite's client, which waits for updates that are switched off here.
    page.on('pageerror', error => error.message.startsWith('WebSocket') || console.error(error.stack));
    page.on('console', message => message.type() === 'log' && console.log(message.text()));
    await page.goto(`${this.game.address}?look=${place}`, { timeout: PATIENCE_MS });
    await page.waitForFunction(() => 'look' in document.documentElement.dataset, undefined, { timeout: PATIENCE_MS });
    await page.waitForTimeout(SETTLED_MS);
    return page;
  }
}

/** Splits a name such as bust_r_1001_1 into the picture (`bust`) and the model. */
function parse(name: string): string[] {
  return name.match(/^([a-z]+)_(r_.*)$/i) ?? [name, name];
}

async function bodyOf(request: IncomingMessage): Promise<Buffer> {
  const parts: Buffer[] = [];
  for await (const part of request as AsyncIterable<Buffer>) parts.push(part);
  return Buffer.concat(parts);
}
