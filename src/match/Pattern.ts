import type { PatternType } from '../world/state/PatternType.ts';

/** A kind of match, as the game manager and the map's shots see it. */
export interface Pattern {
  readonly type: PatternType;
  isPattern(type: PatternType): boolean;
  /** Called when it becomes the current pattern, and when it stops being that. */
  enter(): void;
  exit(): void;

  /** Draws who takes part, before anything of the match is loaded. */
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
