import type { GameManager } from '../match/GameManager.ts';

const HINTS = 19;

/** The tutorial's hints that are visible now, by number. */
export function visibleHints({ gameViewMgr }: GameManager): number[] {
  return Array.from({ length: HINTS }, (_, i) => i + 1).filter(box => gameViewMgr.getGuideTxtVisible(box));
}
