import { loader } from '../engine/assets/Loader.ts';
import { GameManager } from '../match/GameManager.ts';
import { mapFiles } from '../match/matchFiles.ts';
import { openHud } from '../script/enterHome.ts';
import { MapId } from '../services/config/MapId.ts';
import { UserData } from '../services/UserData.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { startMatch } from './playMatch.ts';
import { title } from './title.ts';

/** Prepares a match on this map directly from the title screen. */
export async function openMap(mapId: number): Promise<void> {
  await title(true);
  // A new player would get easier opponents.
  UserData.instance.isnoviciate = mapId === MapId.Tutorial;
  UIMgr.closeUIWithoutAny(UIConfig.GameView);
  UIMgr.initDarkCutPageAni();
  openHud();
  GameManager.instance.mapId = mapId;
  await loader.load(mapFiles(GameManager.instance));
}

/** Starts a match as a hider on this map. */
export async function enterMap(mapId: number): Promise<GameManager> {
  await openMap(mapId);
  const match = await startMatch({ mapId });
  SoundMgr.instance.playBGM(2);
  return match;
}
