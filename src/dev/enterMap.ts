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

/** From the title to where a match on that map can start, without the screens between them. */
export async function openMap(mapId: number): Promise<void> {
  await title(true);
  // Against new players everybody holds back.
  UserData.instance.isnoviciate = mapId === MapId.Tutorial;
  UIMgr.closeUIWithoutAny(UIConfig.GameView);
  UIMgr.initDarkCutPageAni();
  openHud();
  GameManager.instance.mapId = mapId;
  await loader.load(mapFiles(GameManager.instance));
}

/** Onto the map, as a hider. */
export async function enterMap(mapId: number): Promise<GameManager> {
  await openMap(mapId);
  const match = await startMatch({ mapId });
  SoundMgr.instance.playBGM(2);
  return match;
}
