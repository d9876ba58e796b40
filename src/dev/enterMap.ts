import { loader } from '../engine/assets/Loader.ts';
import { GameManager } from '../match/GameManager.ts';
import { mapFiles, rosterFiles } from '../match/matchFiles.ts';
import { openHud } from '../script/enterHome.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { title } from './title.ts';

/** From the title onto a map as a hider, without the screens between them. */
export async function enterMap(mapId: number): Promise<GameManager> {
  await title(true);
  UIMgr.closeUIWithoutAny(UIConfig.GameView);
  openHud();
  const match = GameManager.instance;
  match.mapId = mapId;
  match.changePattern(PatternType.Normal);
  match.initRoleMsg();
  await loader.load([...mapFiles(match), ...rosterFiles(match)]);
  UIMgr.findUI(UIConfig.GameView)!.active = true;
  match.startGame();
  SoundMgr.instance.playBGM(2);
  return match;
}
