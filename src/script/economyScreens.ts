import type { Constructor } from '../engine/core/classes.ts';

/** What one plays for: draws, tasks, the bag, the catalogue. */
export const economyScreens: Record<string, Constructor> = {};
