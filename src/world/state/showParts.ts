import type { Hud } from './Hud.ts';

/** Operations that only show or hide something. */
export type HudPart = { [K in keyof Hud]: Hud[K] extends (isShown: boolean) => void ? K : never }[keyof Hud];

/** Shots and turns of a match take many parts of the HUD away at once, and give them back. */
export function showParts(hud: Hud, isShown: boolean, parts: readonly HudPart[]): void {
  for (const part of parts) hud[part](isShown);
}
