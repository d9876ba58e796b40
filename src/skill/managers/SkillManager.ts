import type { MatchState } from '../../world/state/MatchState.ts';

/** Keeps what one kind of skill leaves on the map: bullets, traps, clouds, decoys. */
export interface SkillManager {
  /** Called when a match begins. */
  init(match: MatchState): void;
  /** Called when it's over: removes everything from the map. */
  recovery(): void;
}
