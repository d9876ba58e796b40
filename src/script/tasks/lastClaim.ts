import { clock } from '../../engine/time/clock.ts';

let claimedAt = -Infinity;

/** Call it at each claim. The list is sorted again then, and another task's button may move under the player's finger. */
export function markClaim(): void {
  claimedAt = clock.now();
}

/** Whether a reward was claimed this recently, so that a tap was probably meant for the task before. */
export const hasClaimedWithin = (ms: number): boolean => clock.now() - claimedAt < ms;
