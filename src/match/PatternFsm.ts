import { PatternType } from '../world/state/PatternType.ts';
import type { Pattern } from './Pattern.ts';

/** Holds all patterns, and the current one. */
export class PatternFsm {
  currentPattern?: Pattern;
  private readonly patterns = new Map<PatternType, Pattern>();

  add(pattern: Pattern): void {
    this.patterns.set(pattern.type, pattern);
  }

  /** Changes the current pattern. If it stays the same, it's left and entered again. */
  changePattern(type: PatternType): void {
    const pattern = this.patterns.get(type);
    if (!pattern) return;
    this.currentPattern?.exit();
    this.currentPattern = pattern;
    pattern.enter();
  }

  changeToNormalPattern(): void {
    this.changePattern(PatternType.Normal);
  }

  changeToCatcherPattern_Third(): void {
    this.changePattern(PatternType.CatcherIII);
  }

  changeToGuidePattern(): void {
    this.changePattern(PatternType.Guide);
  }
}
