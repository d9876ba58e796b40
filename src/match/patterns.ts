import { CatcherPattern } from './CatcherPattern.ts';
import { GameManager } from './GameManager.ts';
import { GuidePattern } from './GuidePattern.ts';
import { NormalPattern } from './NormalPattern.ts';

/** Registers all patterns with the game manager. */
export function installPatterns(): void {
  const match = GameManager.instance;
  for (const pattern of [NormalPattern.instance, CatcherPattern.instance, GuidePattern.instance]) {
    pattern.init(match);
    match.patternFsm.add(pattern);
  }
}
