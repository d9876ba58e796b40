import { clock } from './clock.ts';

// Many things are told in frames, and mean those of a display that shows sixty a second. Nobody counts the frames of the
// display that is there: on a faster one the match would be another game.

export const FRAME_MS = 1000 / 60;

/** How many such frames this one is as long as. */
export const framesPassed = (): number => clock.delta / FRAME_MS;

/** What goes a share of its way in each frame goes this share of it now. */
export const easeOfFrame = (share: number): number => (share >= 1 ? 1 : 1 - (1 - share) ** framesPassed());
