import type { PatternType } from '../world/state/PatternType.ts';

/** One way to play, as the game manager and the map's shots know it. */
export interface Pattern {
  readonly type: PatternType;
  isPattern(type: PatternType): boolean;
  /** It's in force from now on; and no more. */
  enter(): void;
  exit(): void;

  /** Draws who takes part, before anything of the match is loaded. */
  initRoleMsg(): void;
  startGame(): void;
  initGameInfo(): void;
  onGameEnd(isWin: boolean): void;
  /** The player leaves the finished match. */
  onBackIndexView(): void;

  // ---- Shots take the controls away for a while
  addRockerControl(): void;
  removeRockerControl(): void;
  addCameraControl(): void;
  removeCameraControl(): void;
  /** Each frame: what the player could do where he stands. */
  startCheckObj(): void;
  stopCheckObj(): void;
  /** The boss is among the others. */
  readonly bossIsEnter: boolean;
}
