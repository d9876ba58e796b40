import type { PatternType } from '../world/state/PatternType.ts';

/**
 * A kind of match: as a hider, as a hunter, or the tutorial. This is the interface for the game manager and for
 * cutscenes.
 */
export interface Pattern {
  readonly type: PatternType;
  isPattern(type: PatternType): boolean;
  /** Called when it becomes the current pattern, and when it stops being that. */
  enter(): void;
  exit(): void;

  /** Chooses all participants at random, before anything of the match is loaded. */
  initRoleMsg(): void;
  startGame(): void;
  initGameInfo(): void;
  onGameEnd(isWin: boolean): void;
  /** Called when the player leaves the finished match. */
  onBackIndexView(): void;

  // ---- Shots take the controls away for a while
  addRockerControl(): void;
  removeRockerControl(): void;
  addCameraControl(): void;
  removeCameraControl(): void;
  /** Starts checking in each frame what is in the player's reach. */
  startCheckObj(): void;
  stopCheckObj(): void;
  /** Whether the boss has entered the match. */
  readonly bossIsEnter: boolean;
}
