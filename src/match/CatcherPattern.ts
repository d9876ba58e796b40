import { PatternType } from '../world/state/PatternType.ts';
import { BasePattern } from './BasePattern.ts';

/** The player is the monster. It can't be chosen yet. */
export class CatcherPattern extends BasePattern {
  static readonly instance = new CatcherPattern();
  override readonly type = PatternType.CatcherIII;
  override readonly patternId = 2;

  override initRoleMsg(): void {}
  override startGame(): void {}
  override initGameInfo(): void {}
  override onGameEnd(): void {}
}
