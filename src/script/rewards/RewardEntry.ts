/** One reward for the reward screens. `id` belongs to the goods, or is `EXPERIENCE` or `MASTERY`. */
export interface RewardEntry {
  id: number | string;
  num: number;
  /** Whether it replaces another prize that is no longer available. */
  tip?: boolean;
}

/** Converts pairs of goods id and count from the settings. */
export function rewardsOf(pairs: readonly (readonly number[])[] | undefined): RewardEntry[] {
  return (pairs ?? []).map(([id = 0, num = 0]) => ({ id, num }));
}
