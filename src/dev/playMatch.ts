import { loader } from '../engine/assets/Loader.ts';
import { random } from '../engine/core/random.ts';
import { engine } from '../engine/Engine.ts';
import { breathe } from '../engine/time/breathe.ts';
import { FRAME_MS } from '../engine/time/frames.ts';
import { CatcherPattern } from '../match/CatcherPattern.ts';
import { GameManager } from '../match/GameManager.ts';
import { rosterFiles } from '../match/matchFiles.ts';
import { NormalPattern } from '../match/NormalPattern.ts';
import { MapId } from '../services/config/MapId.ts';
import { UserData } from '../services/UserData.ts';
import { pageMask } from '../shell/pages/pageMask.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { GamePhase } from '../world/state/GamePhase.ts';
import { PatternType } from '../world/state/PatternType.ts';

// Plays matches step by step, for tests, measurements and screenshots. The title's files and the map must be loaded
// first.

const LONGEST_MS = 20 * 60_000;

export interface MatchWish {
  /** The same seed gives the same match, if the frames have the same lengths. */
  seed?: number;
  mapId?: number;
  /** Whether the player hunts. */
  isHunter?: boolean;
  /** With a level, an AI plays the player's figure. As a hider it's as good at crystals as the level says. */
  seatLevel?: number | null;
  /** The player's skin, as a hider or as a hunter. */
  skin?: number;
}

/** Starts a match without the screens that lead to it. */
export async function startMatch({ seed = 1, mapId = MapId.Castle, isHunter = false, seatLevel = null, skin }: MatchWish = {}): Promise<GameManager> {
  const match = GameManager.instance;
  if (match.curPhase.value === GamePhase.InGame) leaveMatch();
  random.seed(seed);
  match.mapId = mapId;
  NormalPattern.instance.seatLevel = seatLevel;
  CatcherPattern.instance.isSeatTaken = seatLevel !== null;
  if (skin !== undefined) UserData.instance[isHunter ? 'curMonsterSkin' : 'curSkin'] = skin;
  const pattern = mapId === MapId.Tutorial ? PatternType.Guide : isHunter ? PatternType.CatcherIII : PatternType.Normal;
  match.changePattern(pattern);
  match.initRoleMsg();
  // Sets the player's textures, including those of the puppet. Normally the choice of the character does this.
  if (!isHunter) match.updateRoleData(match.roleData.skinCfg);
  await loader.load(rosterFiles(match));
  UIMgr.findUI(UIConfig.GameView)!.active = true;
  match.startGame(pattern);
  return match;
}

export function leaveMatch(): void {
  const match = GameManager.instance;
  if (match.curPhase.value === GamePhase.InGame) match.onGameEnd(false);
  match.onBackIndexView();
  // A match that has just ended faded to black, and the screen that would fade back doesn't open here.
  if (pageMask()?.visible) void UIMgr.playDarkPageAni(false, { ms: 0, delayMs: 0 });
}

/** Plays the match as fast as possible until `isSo` returns true. Returns false if that doesn't happen in time. */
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

export async function playFor(ms: number): Promise<void> {
  await playUntil(() => false, ms);
}
