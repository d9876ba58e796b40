/** One reward for the reward screens: a goods id, or one of the two below. */
export interface RewardEntry {
  id: number | string;
  num: number;
  /** It replaces another prize that is no longer available. */
  tip?: boolean;
}

/** Converts pairs of goods id and count from the settings. */
export function rewardsOf(pairs: readonly (readonly number[])[] | undefined): RewardEntry[] {
  return (pairs ?? []).map(([id = 0, num = 0]) => ({ id, num }));
}
