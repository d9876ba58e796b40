import type { CDPSession, Page } from 'playwright-core';
import type { Rounds } from '../../src/dev/rounds.ts';

declare const rounds: Rounds;
declare global {
  interface Window {
    /** Number of WebGL objects that the page has created and not deleted, by kind. */
    onCard: Record<string, number>;
  }
}

const KINDS = ['Texture', 'Buffer', 'Framebuffer', 'Program', 'VertexArray'];
const MB = 1e6;

/** Starts counting when the page starts. */
export async function watchCard(page: Page): Promise<void> {
  await page.addInitScript(kinds => {
    const card = WebGL2RenderingContext.prototype as unknown as Record<string, (...args: unknown[]) => unknown>;
    window.onCard = Object.fromEntries(kinds.map(kind => [kind, 0]));
    for (const kind of kinds) {
      const { [`create${kind}`]: create, [`delete${kind}`]: remove } = card;
      card[`create${kind}`] = function (...args) {
        window.onCard[kind]!++;
        return create!.apply(this, args);
      };
      card[`delete${kind}`] = function (...args) {
        if (args[0]) window.onCard[kind]!--;
        return remove!.apply(this, args);
      };
    }
  }, KINDS);
}

/** Counts of everything that the page could fail to clean up: in the game, on the graphics card and in the browser. */
export async function remainsOf(page: Page, session: CDPSession): Promise<Record<string, number>> {
  const own = await page.evaluate(() => ({ ...rounds.remains(), ...window.onCard }));
  await session.send('HeapProfiler.collectGarbage');
  const { nodes, jsEventListeners } = await session.send('Memory.getDOMCounters');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return { ...own, elements: nodes, 'page listeners': jsEventListeners, 'memory, MB': Math.round(usedSize / MB) };
}
