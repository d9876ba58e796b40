import { beforeAll, expect, it, vi } from 'vitest';
import { loader } from '../engine/assets/Loader.ts';
import { pictures } from '../engine/assets/pictures.ts';
import type { Texture } from '../engine/assets/Texture.ts';
import { graphicsTexture } from '../engine/materials/graphicsTexture.ts';
import { pass } from '../engine/testing.ts';
import { remains } from '../dev/remains.ts';
import { GameManager } from '../match/GameManager.ts';
import { puppetSkins } from '../match/matchFiles.ts';
import { SHADOW_PASS } from '../services/config/knownGoods.ts';
import { UserData } from '../services/UserData.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { GamePhase } from '../world/state/GamePhase.ts';
import { enterHome } from './enterHome.ts';
import { keepHome, matchSounds } from './fetchAhead.ts';
import { openGame, reach, tap } from '../testing.ts';

const HIDER = 100102;
const HUNTER = 200102;

const user = UserData.instance;
const match = GameManager.instance;

beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  await openGame();
  await pictures.enableAtlases('fileconfig.json');
  Object.assign(user, { isnoviciate: false, roleSkins: [HIDER], is20230714first: false, canSign: false, isHideModeFirst: false, isBossModeFirst: false });
  user.addMonsterSkin(HUNTER);
  void enterHome();
});

/** Plays from the home screen through a match and back, by touch. Returns the coins that the match has earned. */
async function round(isHunter: boolean, playedMs = 0): Promise<number> {
  const home = await reach(UIConfig.IndexView);
  await tap(isHunter ? home.monsterPattern_btn : home.humanPattern_btn);
  await tap((await reach(UIConfig.SelMapView)).sure_btn);
  const choice = await reach(isHunter ? UIConfig.SelMonsterView : UIConfig.SelRoleView);
  await pass(1300);
  await tap(choice.start_btn);
  await reach(UIConfig.GameView);
  expect(match.curPhase.value).toBe(GamePhase.InGame);
  await pass(playedMs);
  match.onGameEnd(true);
  await tap((await reach(UIConfig.CGView)).backBtn);
  await tap((await reach(UIConfig.FinishView)).resume_btn);
  const rewards = await reach(UIConfig.RankGetRewardView);
  const coins = rewards.dataSource!.arr!.find(({ id }) => id === 1)!.num;
  await tap(rewards.sure_btn);
  await reach(UIConfig.IndexView);
  return coins;
}

it('ten matches in a row leave nothing behind except their rewards', async () => {
  const left: object[] = [];
  for (let i = 0; i < 10; i++) {
    const isHunter = i % 2 === 1;
    user.addProp(SHADOW_PASS, 1);
    const before = { gold: user.gold, exp: user.playerExp, passes: user.getprops(SHADOW_PASS) };
    // Some matches end during the opening cutscene.
    const coins = await round(isHunter, i * 500);
    expect(coins).toBeGreaterThan(0);
    expect([user.gold - before.gold, user.playerExp - before.exp]).toEqual([coins, 60]);
    expect(user.getprops(SHADOW_PASS)).toBe(before.passes - Number(isHunter));
    await pass(1500);
    // Each match loads the files of other figures.
    left.push({ ...remains(), files: 0, screens: UIMgr._uiArray.map(screen => screen.$uiConfig!.class) });
  }
  for (const each of left) expect(each).toEqual(left[0]);
}, 120_000);

it('textures of puppets are freed at the home screen', async () => {
  const [skin] = puppetSkins(match);
  await loader.load([skin!]);
  const texture = loader.getRes<Texture>(skin!.url)!;
  graphicsTexture(texture);
  keepHome();
  expect(texture.page.isReleased).toBe(true);
});

it.each<[string, () => readonly string[]]>([
  ['the victory music', () => ['bgmCDN/bgmEndVictory.mp3']],
  ['a picture of the story', () => ['cg/cg1.jpg']],
  ['the background of the scores', () => ['commercializeiii/settlement_bg.jpg']],
  ['a flash of light', () => ['scene/Conventional/ef_hit_inv1001.json', 'scene/Conventional/ef_hit_inv1001.lh']],
  ['all its sounds', matchSounds],
])('a match can be played without %s', async (_what, files) => {
  const { source } = loader;
  const gone = files();
  for (const url of gone) loader.clearRes(url);
  loader.source = url => (gone.includes(url) ? Promise.resolve('missing') : source(url));
  expect(await round(false)).toBeGreaterThan(0);
  expect(gone.some(url => loader.getRes(url))).toBe(false);
  loader.source = source;
});

it('an escape after the match was lost still leads to the story and home', async () => {
  await tap((await reach(UIConfig.IndexView)).humanPattern_btn);
  await tap((await reach(UIConfig.SelMapView)).sure_btn);
  const choice = await reach(UIConfig.SelRoleView);
  await pass(1300);
  await tap(choice.start_btn);
  await reach(UIConfig.GameView);
  for (const { stateSystem } of match.playerCampEntities) stateSystem.isFall = true;
  EventMgr.instance.event(EventName.CHECK_PLAYER_CAMP_STATE);
  await pass(1000);
  match.onGameEnd(true);
  await pass(8000);
  await tap((await reach(UIConfig.CGView)).backBtn);
  await tap((await reach(UIConfig.FinishView)).resume_btn);
  await tap((await reach(UIConfig.RankGetRewardView)).sure_btn);
  await reach(UIConfig.IndexView);
});

it('the back button of the character choice leads home', async () => {
  const home = await reach(UIConfig.IndexView);
  await tap(home.humanPattern_btn);
  await tap((await reach(UIConfig.SelMapView)).sure_btn);
  const choice = await reach(UIConfig.SelRoleView);
  await pass(1300);
  expect(home.visible).toBe(false);
  await tap(choice.close_btn);
  await tap((await reach(UIConfig.SelMapView)).close_btn);
  expect((await reach(UIConfig.IndexView)).visible).toBe(true);
});

it('a lost connection leads home with a message, and costs nothing', async () => {
  const { source, retryNum } = loader;
  const cut = () => Object.assign(loader, { source: () => Promise.reject(new Error('cut')), retryNum: 0 });
  const tips = vi.spyOn(UIMgr, 'showTips');
  vi.spyOn(console, 'error').mockImplementation(() => {});

  const home = await reach(UIConfig.IndexView);
  await tap(home.humanPattern_btn);
  const maps = await reach(UIConfig.SelMapView);
  cut();
  await tap(maps.rightmap);
  await pass(400);
  await tap(maps.sure_btn);
  await reach(UIConfig.IndexView);
  expect(tips).toHaveBeenLastCalledWith('网络异常,请检查网络~');

  Object.assign(loader, { source, retryNum });
  const passes = user.getprops(SHADOW_PASS);
  user.addProp(SHADOW_PASS, 1);
  await tap(home.monsterPattern_btn);
  await tap((await reach(UIConfig.SelMapView)).sure_btn);
  const choice = await reach(UIConfig.SelMonsterView);
  await pass(1300);
  cut();
  loader.clearRes(match.playerDatas[2]!.modelUrl);
  await tap(choice.start_btn);
  await reach(UIConfig.IndexView);
  expect(tips).toHaveBeenLastCalledWith('网络异常，请检查网络~');
  expect(user.getprops(SHADOW_PASS)).toBe(passes + 1);

  Object.assign(loader, { source, retryNum });
  expect(await round(false)).toBeGreaterThan(0);
}, 120_000);
