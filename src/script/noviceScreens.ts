import type { Constructor } from '../engine/core/classes.ts';

/** A new player's first night. */
export const noviceScreens: Record<string, Constructor> = {};
