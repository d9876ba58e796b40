import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { AccountGradeRow, AccountScoreRow } from '../../services/config/rows/match.ts';

const HIDER_GRADES = 101;
const BOSS_GRADES = 201;

/** How an achievement is converted to points. */
enum CountType {
  list = 1,
  formula = 2,
  threshold = 3,
}

/** Returns the points for one achievement of a match. They can be a fraction. */
export function accountScoreCount(itemId: number, input: number): number {
  const row = ConfigMgr.instance.getAccountScoreCfg()?.[itemId];
  if (!row) return 0;
  return capped(pointsOf(row, input) * row.weightMultiplier, row.scoreTopLimit);
}

function pointsOf(row: AccountScoreRow, input: number): number {
  if (row.countType === CountType.list) return accountScoreCount1(row, input);
  return row.countType === CountType.formula ? accountScoreCount2(row, input) : accountScoreCount3(row, input);
}

/** Finds the input in the first list, and returns the points at the same position of the second. */
function accountScoreCount1(row: AccountScoreRow, input: number): number {
  const inputs = row.coefficient_1 as number[];
  return (row.coefficient_2 as number[])[inputs.indexOf(input)] ?? 0;
}

function accountScoreCount2(row: AccountScoreRow, input: number): number {
  if (!input) return 0;
  const { coefficient_1, coefficient_2, coefficient_3, coefficient_4, coefficient_5, coefficient_6 } = row;
  const curve = Number(coefficient_2) * (coefficient_3 * input + coefficient_4) ** coefficient_5;
  return capped(Number(coefficient_1) * input + curve + coefficient_6, row.scoreTopLimit);
}

function accountScoreCount3({ coefficient_1, coefficient_2 }: AccountScoreRow, input: number): number {
  if (!input) return 0;
  return Number(input >= 1 ? coefficient_1 : coefficient_2);
}

/** A limit of 0 means no limit. */
const capped = (points: number, limit: number): number => (limit === 0 ? points : Math.min(points, limit));

/** The grade for a score. Hiders and hunters have different grades. */
export function getGradeByScoreNType(score: number, isBoss: boolean): AccountGradeRow | undefined {
  const rows = ConfigMgr.instance.getAccountGradeCfg() ?? {};
  for (let id = isBoss ? BOSS_GRADES : HIDER_GRADES; rows[id]; id++) if (holds(rows[id]!, score)) return rows[id];
  console.error('得分>>', score, '||在评级中未找到匹配的区间');
  return undefined;
}

function holds({ scoreSection: [low = 0, high = 0] }: AccountGradeRow, score: number): boolean {
  return low <= score && score <= high;
}

/** The reward for a score: coins, and for hiders also other goods. */
export interface Rank {
  deturCoins: number;
  extraRewardDatum: number;
  extraRewardNum: number;
}

export function AddRewar(score: number, isBoss: boolean): Rank {
  const grade = getGradeByScoreNType(score, isBoss);
  const { deturCoins = 0, extraRewardId = 0, extraRewardNum = 0 } = grade ?? {};
  return { deturCoins, extraRewardDatum: isBoss ? 0 : extraRewardId, extraRewardNum: isBoss ? 0 : extraRewardNum };
}

export interface Badge {
  id: number;
  icon: string;
  name: string;
  count: number;
  /** The side that can get the badge: 2 hiders, 3 hunters. */
  object: number;
}

const SURVIVAL = 5;
const DISTRACTION = 8;
const MASTERY_OF_THE_NIGHT = 9;

/** Returns the badge for an achievement. Undefined if it isn't enough for one. */
export function GetBadge(id: number, input: number): Badge | undefined {
  const row = ConfigMgr.instance.getbadageCfg()?.[id];
  const count = row ? timesEarned(id, Number(row.param_1), input) : 0;
  return row && count > 0 ? { id, icon: `gameiii/${row.badgeIcon}`, name: row.badgeText, count, object: row.object } : undefined;
}

function timesEarned(id: number, step: number, input: number): number {
  switch (id) {
    case SURVIVAL:
      return input >= 1 ? 1 : 0;
    case DISTRACTION:
      return input;
    case MASTERY_OF_THE_NIGHT:
      return input <= step ? 1 : 0;
    default:
      return Math.floor(input / step);
  }
}
