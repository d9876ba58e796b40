import '../../test/readFiles.ts';
import { loader } from '../../src/engine/assets/Loader.ts';
import { GameManager } from '../../src/match/GameManager.ts';
import { mapFiles } from '../../src/match/matchFiles.ts';
import { MapId } from '../../src/services/config/MapId.ts';
import { UserData } from '../../src/services/UserData.ts';
import { UIConfig } from '../../src/shell/UIConfig.ts';
import { UIMgr } from '../../src/shell/UIMgr.ts';
import { openGame } from '../../src/testing.ts';

/** Starts the game without a screen, ready for a match on this map. */
export async function bootGame(mapId: number = MapId.Castle): Promise<GameManager> {
  await openGame();
  UserData.instance.isnoviciate = false;
  UIMgr.initDarkCutPageAni();
  const match = GameManager.instance;
  match.mapId = mapId;
  await loader.load(mapFiles(match));
  match.init(UIMgr.openUI(UIConfig.GameView)!);
  return match;
}
