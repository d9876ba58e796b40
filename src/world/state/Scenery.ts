import type { Node3D } from '../../engine/scene/Node3D.ts';
import type { Scene3D } from '../../engine/scene/Scene3D.ts';
import type { MatchState } from './MatchState.ts';

/** The map of the running match, as figures, skills and AI call it. `MapMgr` is it; add what else they need. */
export interface Scenery {
  readonly gameMgr: MatchState;
  readonly curMap: MapView;
  /** Hides an effect and gives it back, at once or after so many milliseconds. */
  recoverEffect(effect: Node3D | null | undefined, delayMs?: number): void;
}

export interface MapView {
  readonly scene3d: Scene3D;
}
