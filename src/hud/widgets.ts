import type { Constructor } from '../engine/core/classes.ts';
import { GameView } from './GameView.ts';
import { Rocker } from './Rocker.ts';

/** The HUD's screen and its widgets, by the paths under which layouts name them. */
export const hudWidgets: Record<string, Constructor> = {
  'script/GameView': GameView,
  'script/component/Rocker': Rocker,
};
