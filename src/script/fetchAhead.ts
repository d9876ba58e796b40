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

// While one screen is looked at, what the next one needs is on its way. Whoever then waits for it waits for the rest only.

const NIGHT_HUNTER = 200102;
// One picture brings the atlas that it lies in, with all that is seen beside it.
const FIRST_CHOICE = [GuideSceneRes['scene']!, 'commercializeiii/select_head_3.png', 'commercializeiii/select_xinxi_zhe.png', 'gameiii/select_role_close.png', 'game/BlackCut.png'];
const HOME = ['gameiii/home_bg.jpg', 'game/home_main_01.jpg', 'game/home_main_02.jpg', 'game/crystal_glow.png', 'loading/16+.png'];
const MAP_LOADING = ['gameiii/loading_bg.jpg', 'gameiii/loading_4.png', 'gameiii/loading_4_1.png'];
const CHOICE_WALL = 'gameiii/select_role_bg.jpg';
const CHOICE = [...MAP_LOADING, CHOICE_WALL, 'gameiii/select_role_name_floor.png'];
/** The HUD, a new player's story, and what points at things. */
export const NIGHT = [...Object.values(StartAtlases), 'cg/font_01.png', 'cg/font_02.png', 'cg/font_03.png'];
const MATCHING = ['commercializeIV/vs_bg.jpg'];
const AFTER_MATCH = [...Object.values(StoryImages), 'cg/6-1.png', 'game/continue_the_game_1.png', 'commercializeiii/settlement_bg.jpg', 'commercializeiii/obtain_bg.jpg'];
const MUSIC_AFTER_MATCH = ['bgmCDN/bgmEndVictory.mp3', 'bgmCDN/bgmEndLose.mp3'];

/** Nobody waits for it yet, but music comes after it. */
const BEFORE_MUSIC = 1.5;

/** Behind everything that somebody waits for. */
const later = (items: readonly (string | LoadItem)[]) =>
  loader.load(items.map(item => ({ ...(typeof item === 'string' ? { url: item } : item), priority: 9 })));

type OnProgress = (share: number) => void;

/** A new player's choice stands in the line before the title's music, which would else begin as soon as nobody waits for anything. */
export function lineUpNext(): void {
  if (UserData.instance.isnoviciate) void loader.load(FIRST_CHOICE.slice(1).map(url => ({ url, priority: BEFORE_MUSIC })));
}

/** What comes after the title: home, or a new player's choice. Tells whether there is anything to show. */
export async function fetchNext(onProgress?: OnProgress): Promise<boolean> {
  if (!UserData.instance.isnoviciate) return fetchHome(onProgress);
  const [areTablesThere] = await Promise.all([ResLoadMgr.instance.loadTables(), loader.load(FIRST_CHOICE, onProgress)]);
  return areTablesThere && FIRST_CHOICE.slice(0, 2).every(url => loader.isAwake(url));
}

/** Everything that home shows. A picture or a sound that can't be had holds nobody up; the buttons must be there. */
export async function fetchHome(onProgress: OnProgress = () => {}): Promise<boolean> {
  const shares = [0, 0];
  const report = (part: number) => (share: number) => {
    shares[part] = share;
    onProgress((shares[0]! + shares[1]!) / 2);
  };
  const rest = new Promise<boolean>(done => ResLoadMgr.instance.loadRes(done, report(0)));
  const [areTablesThere] = await Promise.all([ResLoadMgr.instance.loadTables(), loader.load(HOME, report(1)), rest]);
  for (const { uiView } of [IndexViewUI, main_bg2_efUI, CurrencyItemUI]) {
    pictures.announce(Array.from(JSON.stringify(uiView).matchAll(/"skin":"([^"]+)"/g), ([, skin]) => skin!));
  }
  return areTablesThere && Object.values(StartAtlases).every(url => loader.isAwake(url));
}

/** What was here before has its place in the browser's cache: it comes when it's needed. */
const bringOnce = (items: readonly LoadItem[]) => later(items.filter(({ url }) => loader.getRes(url) === undefined));

/** The map that most matches begin with, and whom one finds first in the two choices. */
export async function fetchCastle(): Promise<void> {
  await later([...CHOICE, firstHider()]);
  pictures.announce(CHOICE);
  await bringOnce([...mapFiles({ mapId: MapId.Castle }), ...firstHunter().map(url => ({ url }))]);
  if (UIMgr.topUI()?.$uiConfig === UIConfig.IndexView) keepHome();
}

const firstHider = () => ConfigMgr.instance.getSkinModelUrl(UserData.instance.curSkin);

/** With the minion at his side. */
function firstHunter(): string[] {
  const { curMonsterSkin } = UserData.instance;
  return [ConfigMgr.instance.getSkinModelUrl(curMonsterSkin), ConfigMgr.instance.getMonsterSummonModelUrlByMonsterId(curMonsterSkin)];
}

/** All that a new player's first night needs, whomever he chooses; then what waits for him at home. */
async function fetchNight(): Promise<void> {
  const config = ConfigMgr.instance;
  const heroes = config.getCfgValueByKey(ConfigTables.global, 'noviceGuide_roleExperience')!;
  await later(NIGHT);
  await fetchMap(MapId.Tutorial);
  await later([...heroes, NIGHT_HUNTER].map(id => config.getSkinModelUrl(id)));
  await later(matchSounds());
  await fetchHome();
}

/** The large files come last, and while something is looked at. */
export function fetchBehind(): Promise<void> {
  return UserData.instance.isnoviciate ? fetchNight() : fetchCastle();
}

export async function fetchMap(mapId: number): Promise<void> {
  await later(mapFiles({ mapId }));
}

/** Everybody who takes part was drawn before the player chose himself. */
export async function fetchOpponents(): Promise<void> {
  await later([...MATCHING, ...rosterFiles(GameManager.instance)]);
  await later([...matchSounds(), ...AFTER_MATCH, ...MUSIC_AFTER_MATCH]);
}

/** What a match needs beside its map, and the screens after it. Tells whether it can be played. */
export async function fetchMatch(): Promise<boolean> {
  const match = GameManager.instance;
  await loader.load([...rosterFiles(match), ...AFTER_MATCH]);
  return isMapThere(match) && areFiguresThere(match);
}

/** A picture keeps the atlas that it lies in. */
const keepOnly = (items: readonly (string | LoadItem)[]) =>
  loader.restAllBut(items.flatMap(item => [item, pictures.fileOf(typeof item === 'string' ? item : item.url)]));

/** At home, and on the way into a match on this map: everything else gives its memory back. */
export function keepHome(mapId?: number): void {
  // They belong to no model, and don't rest with one. By now whoever wore them has his own look again.
  for (const { url } of puppetSkins(GameManager.instance)) loader.clearRes(url);
  keepOnly([...startFiles(), ...HOME, ...CHOICE, firstHider(), ...(mapId ? mapFiles({ mapId }) : [])]);
}

/** The choice of a character lies over home. What was seen on the way to it comes back when it's seen again. */
export function coverHome(): void {
  UIMgr.setVisible(UIConfig.IndexView, false);
  pictures.putAside([...HOME, ...MAP_LOADING]);
}

/** Opponents are sought: their screen's wall takes the place of this one. Both screens share the sheet of their smaller pictures. */
export function coverChoice(): void {
  pictures.putAside([CHOICE_WALL]);
}

/** From the moment when opponents are sought, with what comes after the match. */
export function keepMatch(): void {
  const match = GameManager.instance;
  keepOnly([...startFiles(), ...mapFiles(match), ...rosterFiles(match), ...matchSounds(), ...AFTER_MATCH, ...MUSIC_AFTER_MATCH]);
  void later(MUSIC_AFTER_MATCH);
}

/** The match is over, and its story covers everything: of all who were in it only the player is shown once more. */
export function keepResult(): void {
  keepOnly([...startFiles(), ...AFTER_MATCH, GameManager.instance.roleData.modelUrl]);
}

/** The native shell carries its sounds along. */
export function matchSounds(): string[] {
  return globals['conch'] === undefined ? ConfigMgr.instance.getSoundsListByName('soundsP2') : [];
}
