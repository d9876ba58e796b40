import { loader, type LoadItem } from '../engine/assets/Loader.ts';
import { pictures } from '../engine/assets/pictures.ts';
import { globals } from '../engine/host/page.ts';
import { GameManager } from '../match/GameManager.ts';
import { areFiguresThere, isMapThere, mapFiles, puppetSkins, rosterFiles } from '../match/matchFiles.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ConfigTables } from '../services/config/ConfigTables.ts';
import { MapId } from '../services/config/MapId.ts';
import { GuideSceneRes } from '../services/resources/prefabTables.ts';
import { ResLoadMgr, startFiles } from '../services/resources/ResLoadMgr.ts';
import { StartAtlases, StoryImages } from '../services/resources/startImages.ts';
import { UserData } from '../services/UserData.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { main_bg2_efUI } from '../ui/ani/main_bg2_efUI.ts';
import { CurrencyItemUI } from '../ui/item/CurrencyItemUI.ts';
import { IndexViewUI } from '../ui/view/IndexViewUI.ts';

// Loads ahead: while the player looks at one screen, the files of the next one are already loading.

const TUTORIAL_HUNTER = 200102;
// One picture of an atlas is enough here: it loads the whole atlas.
const FIRST_CHOICE = [GuideSceneRes['scene']!, 'commercializeiii/select_head_3.png', 'commercializeiii/select_xinxi_zhe.png', 'gameiii/select_role_close.png', 'game/BlackCut.png'];
const HOME = ['gameiii/home_bg.jpg', 'game/home_main_01.jpg', 'game/home_main_02.jpg', 'game/crystal_glow.png', 'loading/16+.png'];
const MAP_LOADING = ['gameiii/loading_bg.jpg', 'gameiii/loading_4.png', 'gameiii/loading_4_1.png'];
const CHOICE_WALL = 'gameiii/select_role_bg.jpg';
const CHOICE = [...MAP_LOADING, CHOICE_WALL, 'gameiii/select_role_name_floor.png'];
/** The HUD, the tutorial's story, and the arrows that point at things. */
export const TUTORIAL = [...Object.values(StartAtlases), 'cg/font_01.png', 'cg/font_02.png', 'cg/font_03.png'];
const MATCHING = ['commercializeIV/vs_bg.jpg'];
const AFTER_MATCH = [...Object.values(StoryImages), 'cg/6-1.png', 'game/continue_the_game_1.png', 'commercializeiii/settlement_bg.jpg', 'commercializeiii/obtain_bg.jpg'];
const MUSIC_AFTER_MATCH = ['bgmCDN/bgmEndVictory.mp3', 'bgmCDN/bgmEndLose.mp3'];

/** A priority before the music, but after everything that is needed now. */
const BEFORE_MUSIC = 1.5;

/** Loads with the lowest priority. */
const later = (items: readonly (string | LoadItem)[]) =>
  loader.load(items.map(item => ({ ...(typeof item === 'string' ? { url: item } : item), priority: 9 })));

type OnProgress = (share: number) => void;

/** Queues a new player's first screen before the title's music, which would otherwise load first. */
export function lineUpNext(): void {
  if (UserData.instance.isnoviciate) void loader.load(FIRST_CHOICE.slice(1).map(url => ({ url, priority: BEFORE_MUSIC })));
}

/** Loads the screen after the title: home, or a new player's first choice. Returns whether it can be shown. */
export async function fetchNext(onProgress?: OnProgress): Promise<boolean> {
  const { isnoviciate } = UserData.instance;
  const isThere = await (isnoviciate ? fetchFirstChoice(onProgress) : fetchHome(onProgress));
  // On a slow connection a known player's profile may have arrived meanwhile.
  return isnoviciate === UserData.instance.isnoviciate ? isThere : fetchNext(onProgress);
}

async function fetchFirstChoice(onProgress?: OnProgress): Promise<boolean> {
  const [areTablesThere] = await Promise.all([ResLoadMgr.instance.loadTables(), loader.load(FIRST_CHOICE, onProgress)]);
  return areTablesThere && FIRST_CHOICE.slice(0, 2).every(url => loader.isCompletelyLoaded(url));
}

/** Loads everything for the home screen. Returns false only if the tables or the atlases with its buttons are missing. */
export async function fetchHome(onProgress: OnProgress = () => {}): Promise<boolean> {
  const shares = [0, 0];
  const report = (part: number) => (share: number) => {
    shares[part] = share;
    onProgress((shares[0]! + shares[1]!) / 2);
  };
  const rest = new Promise<boolean>(done => ResLoadMgr.instance.loadRes(done, report(0)));
  const [areTablesThere] = await Promise.all([ResLoadMgr.instance.loadTables(), loader.load(HOME, report(1)), rest]);
  for (const { uiView } of [IndexViewUI, main_bg2_efUI, CurrencyItemUI]) {
    pictures.uploadSoon(Array.from(JSON.stringify(uiView).matchAll(/"skin":"([^"]+)"/g), ([, skin]) => skin!));
  }
  return areTablesThere && Object.values(StartAtlases).every(url => loader.isCompletelyLoaded(url));
}

/** Skips files that were loaded before: they're in the browser's cache and come back quickly when they're needed. */
const bringOnce = (items: readonly LoadItem[]) => later(items.filter(({ url }) => loader.getRes(url) === undefined));

/** Loads the castle, where most matches take place, and the characters that the two choices show first. */
export async function fetchCastle(): Promise<void> {
  await later([...CHOICE, firstHider()]);
  pictures.uploadSoon(CHOICE);
  await bringOnce([...mapFiles({ mapId: MapId.Castle }), ...firstHunter().map(url => ({ url }))]);
  if (UIMgr.topUI()?.$uiConfig === UIConfig.IndexView) keepHome();
}

const firstHider = () => ConfigMgr.instance.getSkinModelUrl(UserData.instance.curSkin);

/** The hunter and its minion. */
function firstHunter(): string[] {
  const { curMonsterSkin } = UserData.instance;
  return [ConfigMgr.instance.getSkinModelUrl(curMonsterSkin), ConfigMgr.instance.getMonsterSummonModelUrlByMonsterId(curMonsterSkin)];
}

/** Loads everything for the tutorial, whichever character is chosen, and then the home screen. */
async function fetchTutorial(): Promise<void> {
  const config = ConfigMgr.instance;
  const heroes = config.getCfgValueByKey(ConfigTables.global, 'noviceGuide_roleExperience')!;
  await later(TUTORIAL);
  await fetchMap(MapId.Tutorial);
  await later([...heroes, TUTORIAL_HUNTER].map(id => config.getSkinModelUrl(id)));
  await later(matchSounds());
  await fetchHome();
}

/** Loads the large files in the background, while the player looks at a screen. */
export function fetchInBackground(): Promise<void> {
  return UserData.instance.isnoviciate ? fetchTutorial() : fetchCastle();
}

export async function fetchMap(mapId: number): Promise<void> {
  await later(mapFiles({ mapId }));
}

/** Loads the other players' models. They're already known before the player chooses a character. */
export async function fetchOpponents(): Promise<void> {
  await later([...MATCHING, ...rosterFiles(GameManager.instance)]);
  await later([...matchSounds(), ...AFTER_MATCH, ...MUSIC_AFTER_MATCH]);
}

/** Loads the figures of a match and the screens after it. Returns whether the match can be played. */
export async function fetchMatch(): Promise<boolean> {
  const match = GameManager.instance;
  await loader.load([...rosterFiles(match), ...AFTER_MATCH]);
  return isMapThere(match) && areFiguresThere(match);
}

/** Frees the memory of all other files. A picture in an atlas keeps the whole atlas. */
const keepOnly = (items: readonly (string | LoadItem)[]) =>
  loader.unloadAllBut(items.flatMap(item => [item, pictures.fileOf(typeof item === 'string' ? item : item.url)]));

/** Keeps only the files of the home screen, and of the map for the next match. */
export function keepHome(mapId?: number): void {
  // These textures don't belong to any model, so they must be cleared one by one. Their wearers have their normal ones
  // again by now.
  for (const { url } of puppetSkins(GameManager.instance)) loader.clearRes(url);
  keepOnly([...startFiles(), ...HOME, ...CHOICE, firstHider(), ...(mapId ? mapFiles({ mapId }) : [])]);
}

/** Hides the home screen while the choice of a character covers it, and frees its pictures. They return when they're shown again. */
export function coverHome(): void {
  UIMgr.setVisible(UIConfig.IndexView, false);
  pictures.removeFromCard([...HOME, ...MAP_LOADING]);
}

/**
 * Frees the choice's large background before the opponents' screen loads its own. Both screens share the atlas of their
 * smaller pictures.
 */
export function coverChoice(): void {
  pictures.removeFromCard([CHOICE_WALL]);
}

/** Keeps only the files for the match and the screens after it. */
export function keepMatch(): void {
  const match = GameManager.instance;
  keepOnly([...startFiles(), ...mapFiles(match), ...rosterFiles(match), ...matchSounds(), ...AFTER_MATCH, ...MUSIC_AFTER_MATCH]);
  void later(MUSIC_AFTER_MATCH);
}

/** Keeps only the files for the story and the results, and the model of the player's own character. */
export function keepResult(): void {
  keepOnly([...startFiles(), ...AFTER_MATCH, GameManager.instance.roleData.modelUrl]);
}

/** Sounds that must be downloaded for matches. The native shell already contains them. */
export function matchSounds(): string[] {
  return globals['conch'] === undefined ? ConfigMgr.instance.getSoundsListByName('soundsP2') : [];
}
