import type { Page } from 'playwright-core';
import { playGame } from '../playedGame.ts';
import type { Figure } from './kit/Figure.ts';

const STARTS = 5;
const REACH_MS = 60_000;

/** The part of the game's global that is used here. */
declare const UIMgr: { topUI(): { btn_enter?: { visible: boolean } } | undefined };

declare global {
  interface Window {
    /** The page's time in the last frame before the title. */
    beforeTitle: number;
    isTitleThere: boolean;
  }
}

/** Runs in the page before the game, and notes the last moment before the title, so that later downloads don't count. */
function watchForTitle(): void {
  performance.setResourceTimingBufferSize(2000);
  // A method, because the compiler wraps named functions in a helper that the page doesn't have.
  const watch = {
    look(): void {
      window.isTitleThere = 'UIMgr' in window && UIMgr.topUI()?.btn_enter?.visible === true;
      if (window.isTitleThere) return;
      window.beforeTitle = performance.now();
      requestAnimationFrame(() => watch.look());
    },
  };
  watch.look();
}

async function visit(page: Page, address: string): Promise<{ ms: number; files: number; bytes: number }> {
  await page.goto(address, { waitUntil: 'commit' });
  await page.waitForFunction(() => window.isTitleThere, undefined, { timeout: REACH_MS });
  return page.evaluate(() => {
    const entries = [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')] as PerformanceResourceTiming[];
    // The splash picture has two entries, but is downloaded only once.
    const before = entries.filter(({ startTime, transferSize }) => startTime <= window.beforeTitle && transferSize > 0);
    return { ms: window.beforeTitle, files: before.length, bytes: before.reduce((sum, { transferSize }) => sum + transferSize, 0) };
  });
}

/** Measures what a first visit downloads before the title, and how long later visits wait for it. */
export async function run(): Promise<Figure[]> {
  const game = await playGame(undefined, 'production');
  try {
    const page = await game.browser.newPage({ viewport: { width: 667, height: 375 } });
    await page.addInitScript(watchForTitle);
    const first = await visit(page, game.address);
    const waits: number[] = [];
    for (let start = 0; start < STARTS; start++) waits.push((await visit(page, game.address)).ms / 1000);
    return [
      { what: 'first download, up to the title', value: first.bytes / 1e6, unit: 'MB', atMost: 1.1 },
      { what: 'requests of a first visit, up to the title', value: first.files, unit: '', atMost: 16 },
      { what: `the title on later visits, slowest of ${STARTS}`, value: Math.max(...waits), unit: 's' },
    ];
  } finally {
    await game.close();
  }
}
