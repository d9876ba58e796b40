import type { MatchState } from '../../world/state/MatchState.ts';

/** Keeps what one kind of skill leaves on the map: bullets, traps, clouds, decoys. */
export interface SkillManager {
  /** A match begins. */
  init(match: MatchState): void;
  /** It's over: everything goes back. */
  recovery(): void;
}
