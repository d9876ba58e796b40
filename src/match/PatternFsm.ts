import type { BasePattern } from './BasePattern.ts';
import { CatcherPattern } from './CatcherPattern.ts';
import type { GameManager } from './GameManager.ts';
import { GuidePattern } from './GuidePattern.ts';
import { NormalPattern } from './NormalPattern.ts';

/** Knows which way to play is in force. */
export class PatternFsm {
  currentPattern?: BasePattern;

  constructor(readonly gameMgr: GameManager) {
    for (const pattern of [NormalPattern.instance, CatcherPattern.instance, GuidePattern.instance]) pattern.init(gameMgr);
  }

  /** The one in force is left and entered again, too. */
  changePattern(pattern: BasePattern): void {
    this.currentPattern?.exit();
    this.currentPattern = pattern;
    pattern.enter();
  }

  changeToNormalPattern(): void {
    this.changePattern(NormalPattern.instance);
  }

  changeToCatcherPattern_Third(): void {
    this.changePattern(CatcherPattern.instance);
  }

  changeToGuidePattern(): void {
    this.changePattern(GuidePattern.instance);
  }
}
