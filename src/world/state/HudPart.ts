import type { Hud } from './Hud.ts';

/** Names of the operations that only show or hide something. */
export type HudPart = { [K in keyof Hud]: Hud[K] extends (isShown: boolean) => void ? K : never }[keyof Hud];
