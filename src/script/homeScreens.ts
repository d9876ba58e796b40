import type { Constructor } from '../engine/core/classes.ts';

/** Home, and the way from there into a match and back. */
export const homeScreens: Record<string, Constructor> = {};
