import { PatternType } from '../world/state/PatternType.ts';
import { BasePattern } from './BasePattern.ts';

/** The tutorial. It can't be chosen yet. */
export class GuidePattern extends BasePattern {
  static readonly instance = new GuidePattern();
  override readonly type = PatternType.Guide;
  override readonly patternId = 1;

  override initRoleMsg(): void {}
  override startGame(): void {}
  override initGameInfo(): void {}
  override onGameEnd(): void {}
}
