import { clock } from './clock.ts';

// Many values are given per frame, which means a display with 60 frames per second. Use these functions instead of
// counting real frames: otherwise the game would be faster on faster displays.

export const FRAME_MS = 1000 / 60;

/** The length of this frame, in frames of 1/60 s. */
export const framesPassed = (): number => clock.delta / FRAME_MS;

/** Converts a share per frame of 1/60 s to one for this frame, for values that approach their target gradually. */
export const easeOfFrame = (share: number): number => (share >= 1 ? 1 : 1 - (1 - share) ** framesPassed());
