import { loader } from '../engine/assets/Loader.ts';
import { timeOnce } from '../engine/time/waits.ts';
import { GameManager } from '../match/GameManager.ts';
import { mapFiles, rosterFiles } from '../match/matchFiles.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { EffectPrefabs } from '../services/resources/prefabTables.ts';
import { ResLoadMgr } from '../services/resources/ResLoadMgr.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { PatternType } from '../world/state/PatternType.ts';

const CASTLE = 105;
const CURTAIN_MS = 750;
/** What isn't the castle's, of all that follows behind the title. */
const REST_SHARE = 0.3;

/** All that may still be missing behind the title: what the first screens need, then the castle. As `loadCastle` it answers. */
export async function loadRest(onProgress: (share: number) => void = () => {}): Promise<boolean> {
  await new Promise<void>(done => ResLoadMgr.instance.loadRes(() => done(), share => onProgress(share * REST_SHARE)));
  return loadCastle(share => onProgress(REST_SHARE + share * (1 - REST_SHARE)));
}

/** Fetches what a walk through the castle needs; false when there would be no ground or no figure. */
export async function loadCastle(onProgress?: (share: number) => void): Promise<boolean> {
  if (!(await ResLoadMgr.instance.loadTables())) return false;
  const match = GameManager.instance;
  match.mapId = CASTLE;
  if (!match.roleData) {
    match.changePattern(PatternType.Normal);
    match.initRoleMsg();
  }
  const needed = [...ConfigMgr.instance.getSceneResArr(CASTLE), { url: match.roleData.modelUrl }, { url: EffectPrefabs['roleCamera']! }];
  const all = loader.load([...needed, ...mapFiles(match), ...rosterFiles(match)], onProgress);
  // On a broken line nobody waits until the last candle has been given up.
  return (await loader.load(needed)) && all.then(() => true);
}

/** The way from the title into the game: through black into the castle, where the player walks a hider. */
export async function enterCastle(): Promise<void> {
  UIMgr.initDarkCutPageAni();
  await UIMgr.playDarkPageAni(true, 190, 500);
  // On a slow device the title is still zooming toward its door, and a dialog that was opened on it meanwhile would stay below the match.
  UIMgr.closeUIWithoutAny(UIConfig.GameView);
  const match = GameManager.instance;
  const opened = UIMgr.openUI(UIConfig.GameView);
  if (opened) {
    match.init(opened);
    opened.onBack = () => void leaveCastle();
  }
  UIMgr.findUI(UIConfig.GameView)!.active = true;
  match.changePattern(PatternType.Normal);
  match.initRoleMsg();
  await loader.load(rosterFiles(match));
  match.startGame();
  // The opening shot would start it.
  SoundMgr.instance.playBGM(2);
  // The first pictures of a place take long, and the camera finds its stand behind the curtain.
  await timeOnce(CURTAIN_MS, match);
  void UIMgr.playDarkPageAni(false, 300, 0);
}

/** And back to the title. */
export async function leaveCastle(): Promise<void> {
  await UIMgr.playDarkPageAni(true, 300, 0);
  const match = GameManager.instance;
  match.onGameEnd(false);
  match.onBackIndexView();
  UIMgr.openUI(UIConfig.LoadingView);
  void UIMgr.playDarkPageAni(false, 300, 300);
}
