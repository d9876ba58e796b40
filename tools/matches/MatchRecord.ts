import type { SkillCount } from '../../src/world/skill/SkillCounts.ts';
import type { Habits } from './Habits.ts';

/** The statistics of one match. Times are in milliseconds of game time. */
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
  /** The number of rescues that were started. */
  rescuesBegun: number;
  /** The number of rescues that succeeded. */
  rescues: number;
  conversions: number;
  /** Time from the hunter's entrance until it has its first target. */
  firstFindMs: number | null;
  firstFallMs: number | null;
  /** The times that `Happenings` notes. */
  happenings: number[];
  /** A hash of all positions and health: two matches with the same one were identical. */
  trail: string;
  /** How often each skill was used, and how many of these uses hit a figure. */
  skills: Record<number, SkillCount>;
  habits: Pick<Habits, 'outs' | 'backs' | 'ropesMs' | 'openMs' | 'takenMs' | 'longestTakenMs' | 'lies'>;
  /** Descriptions of everything that went wrong. */
  stood: string[];
  dithered: string[];
  troubles: string[];
  /** Counts of what is still there after the match. */
  left: Record<string, number>;
}
