import type { Hud } from '../world/state/Hud.ts';
import type { MatchState } from '../world/state/MatchState.ts';
import type { GameView } from './GameView.ts';
import type { DangerVeil } from './masks/DangerVeil.ts';

/** Everything that the operations of a widget can use: the screen, the match, and all other operations. */
export interface WholeHud extends Hud {
  readonly mgr: MatchState;
  readonly view: GameView;
  readonly veil: DangerVeil;
}

/** Defines the operations of one widget, in a file next to it. `GameViewMgr` combines all of them. */
export const operations = <T extends Partial<Hud>>(make: (hud: WholeHud) => T) => make;
