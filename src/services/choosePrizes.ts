import { jackpotMax } from '../shell/numbers/chance.ts';
import type { PoolEntry } from './config/rows/rewards.ts';

/** Draws different entries of a pool at random, by their weights. */
export function choosePrizes(pool: readonly PoolEntry[], count: number): PoolEntry[] {
  const sums = [0];
  for (const { power } of pool) sums.push(sums.at(-1)! + power);
  return jackpotMax(sums, count).map(place => pool[place - 1]!);
}
