import type { SkillCount } from '../../src/world/skill/SkillCounts.ts';
import type { Habits } from './Habits.ts';

/** How one match went. Times are milliseconds of game time. */
export interface MatchRecord {
  seed: number;
  lengthMs: number;
  hasEnded: boolean;
  isWon: boolean;
  hunter: number;
  hiders: { role: number; isOut: boolean }[];
  crystals: number;
  quarters: number;
  blows: number;
  falls: number;
  /** Tries, and those that helped somebody up. */
  rescuesBegun: number;
  rescues: number;
  conversions: number;
  /** From the hunter's entrance until it goes after somebody. */
  firstFindMs: number | null;
  firstFallMs: number | null;
  /** When the hunter was let in, and each time when something happened after it. */
  happenings: number[];
  /** Two matches with the same one went the same way, to the last position. */
  trail: string;
  /** How often each skill was used, and how many of these uses reached somebody. */
  skills: Record<number, SkillCount>;
  habits: Pick<Habits, 'outs' | 'backs' | 'ropesMs' | 'openMs' | 'takenMs' | 'longestTakenMs' | 'lies'>;
  /** What went wrong. */
  stood: string[];
  dithered: string[];
  troubles: string[];
  /** Counts of what is still there after the match. */
  left: Record<string, number>;
}
