import { clock } from '../../engine/time/clock.ts';

let claimedAt = -Infinity;

/** After a claim the list is sorted again, so that another task's button moves under the player's finger. */
export function markClaim(): void {
  claimedAt = clock.now();
}

/** Whether a reward was claimed this recently, so that a tap was probably meant for the task before. */
export const hasClaimedWithin = (ms: number): boolean => clock.now() - claimedAt < ms;
