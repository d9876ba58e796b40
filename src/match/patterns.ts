import { CatcherPattern } from './CatcherPattern.ts';
import { GameManager } from './GameManager.ts';
import { GuidePattern } from './GuidePattern.ts';
import { NormalPattern } from './NormalPattern.ts';

/** Hands the game manager the ways to play. */
export function installPatterns(): void {
  const match = GameManager.instance;
  for (const pattern of [NormalPattern.instance, CatcherPattern.instance, GuidePattern.instance]) {
    pattern.init(match);
    match.patternFsm.add(pattern);
  }
}
