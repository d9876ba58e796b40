import { engine } from '../engine/Engine.ts';
import { random } from '../engine/core/random.ts';
import { breathe } from '../engine/time/breathe.ts';
import { GameManager } from '../match/GameManager.ts';
import { UserData } from '../services/UserData.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { GamePhase } from '../world/state/GamePhase.ts';
import { PatternType } from '../world/state/PatternType.ts';

// A match by hand: for tests, measurements, and places to look at. It needs what the title has loaded, and the map.

export const FRAME_MS = 1000 / 60;
const LONGEST_MS = 20 * 60_000;

export interface MatchWish {
  /** The same seed gives the same match, if it's stepped by the same frames. */
  seed?: number;
  pattern?: PatternType;
  mapId?: number;
  /** The player's skin, as a hider. */
  skin?: number;
}

/** Starts a match without the screens that lead to it. */
export function startMatch({ seed = 1, pattern = PatternType.Normal, mapId = 105, skin }: MatchWish = {}): GameManager {
  const match = GameManager.instance;
  if (match.curPhase.value === GamePhase.InGame) leaveMatch();
  random.seed(seed);
  if (skin !== undefined) UserData.instance.curSkin = skin;
  match.mapId = mapId;
  match.changePattern(pattern);
  match.initRoleMsg();
  UIMgr.findUI(UIConfig.GameView)!.active = true;
  match.startGame(pattern);
  return match;
}

export function leaveMatch(): void {
  const match = GameManager.instance;
  if (match.curPhase.value === GamePhase.InGame) match.onGameEnd(false);
  match.onBackIndexView();
}

/** Steps the match, as fast as it can be, until it's so. False: that never came. */
export async function playUntil(isSo: (match: GameManager) => boolean, longestMs = LONGEST_MS): Promise<boolean> {
  const match = GameManager.instance;
  const wasHeld = engine.isHeld;
  engine.isHeld = true;
  try {
    for (let ms = 0; ms < longestMs; ms += FRAME_MS) {
      if (isSo(match)) return true;
      engine.step(FRAME_MS, false);
      await breathe();
    }
    return false;
  } finally {
    engine.isHeld = wasHeld;
  }
}
