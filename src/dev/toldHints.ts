import type { GameManager } from '../match/GameManager.ts';

const HINTS = 19;

/** What a new player is told just now: the numbers of the boxes that he sees. */
export function toldHints({ gameViewMgr }: GameManager): number[] {
  return Array.from({ length: HINTS }, (_, i) => i + 1).filter(box => gameViewMgr.getGuideTxtVisible(box));
}
