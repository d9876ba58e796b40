import type { MatchState } from '../world/state/MatchState.ts';
import { PatternType } from '../world/state/PatternType.ts';

/** `leaveHiding`: the player is getting out of a hide point. */
export type CameraMode = 'shot' | 'leaveHiding' | 'hidePoint' | 'crystal' | 'follows';

/**
 * What the player's camera shows now. The first line whose condition is true applies. During a cutscene another camera
 * is used.
 */
export function cameraOf(match: MatchState): CameraMode {
  const { night, roleEntity } = match;
  const { stateSystem: state, bttree: { database } } = roleEntity!;
  if (night.shots.size > 0) return 'shot';
  if (match.isPattern(PatternType.CatcherIII)) return night.isHunterIn ? 'follows' : 'shot';
  if (database.getDataByName('ExTargetHidePoint')) return 'leaveHiding';
  if (state.isHide && database.getDataByName('TargetHidePoint')) return 'hidePoint';
  return state.isControlMachine ? 'crystal' : 'follows';
}
