import { jackpotMax } from '../shell/numbers/chance.ts';
import type { PoolEntry } from './config/rows/rewards.ts';

/** Different entries of a pool, each drawn by its weight among those that are left. */
export function drawPrizes(pool: readonly PoolEntry[], count: number): PoolEntry[] {
  const sums = [0];
  for (const { power } of pool) sums.push(sums.at(-1)! + power);
  return jackpotMax(sums, count).map(place => pool[place - 1]!);
}
