/** One reward in the lists that reward screens take: a goods id, or one of the two below. */
export interface RewardEntry {
  id: number | string;
  num: number;
  /** It stands for another prize that there is none left of. */
  tip?: boolean;
}

/** Pairs of goods id and count, as settings name rewards. */
export function rewardsOf(pairs: readonly (readonly number[])[] | undefined): RewardEntry[] {
  return (pairs ?? []).map(([id = 0, num = 0]) => ({ id, num }));
}
