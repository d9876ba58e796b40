import { beforeAll, expect, it, vi } from 'vitest';
import { loader } from '../engine/assets/Loader.ts';
import { pictures } from '../engine/assets/pictures.ts';
import { stage } from '../engine/stage/stage.ts';
import { freshEngine, pass, steps } from '../engine/testing.ts';
import { timer } from '../engine/time/timer.ts';
import { tween } from '../engine/time/tween.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { Main } from '../main.ts';
import { GameManager } from '../match/GameManager.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ConfigTables } from '../services/config/ConfigTables.ts';
import { UserData } from '../services/UserData.ts';
import { pageMask } from '../shell/pages/pageMask.ts';
import { changePlatform } from '../shell/platform/platform.ts';
import { PlatformType } from '../shell/platform/PlatformType.ts';
import { UIConfig, type ViewEntry } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { SkillClassRegistry } from '../skill/SkillClassRegistry.ts';
import { ShaderInit } from '../world/materials/ShaderInit.ts';
import { GamePhase } from '../world/state/GamePhase.ts';
import { enterHome } from './enterHome.ts';

/** On the wall: files take their own time, however fast the game is stepped. */
const LONGEST_MS = 40_000;
const HIDER = 100102;
const HUNTER = 200102;
const SHADOW_PASS = 50;

const user = UserData.instance;
const match = GameManager.instance;

beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  freshEngine();
  stage.setDisplay(1334, 750);
  changePlatform({ platType: PlatformType.None });
  new Main();
  await pictures.enableAtlases('fileconfig.json');
  UIMgr.initPageAni();
  SkillClassRegistry.instance.init();
  ShaderInit.instance.init();
  await loader.load(Object.values(ConfigTables));
  ConfigMgr.instance.init();
  user.init();
  Object.assign(user, { isnoviciate: false, roleSkins: [HIDER], is20230714first: false, canSign: false, isHideModeFirst: false, isBossModeFirst: false });
  user.addMonsterSkin(HUNTER);
  void enterHome();
});

/** Waits until the screen is on top and can be pressed. */
async function reach<E extends ViewEntry>(entry: E) {
  for (const start = performance.now(); performance.now() - start < LONGEST_MS; ) {
    if (UIMgr.topUI()?.$uiConfig === entry && !pageMask()?.visible) return UIMgr.findUI(entry)!;
    await pass(100);
  }
  throw new Error(`${entry.class} didn't come; ${UIMgr.topUI()?.$uiConfig?.class} is there.`);
}

async function tap(node: Node2D): Promise<void> {
  for (const start = performance.now(); !(node.visible && node.width > 0) && performance.now() - start < LONGEST_MS; ) await pass(100);
  const { x, y } = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
  stage.pointer('down', x, y, 0);
  await steps(2);
  stage.pointer('up', x, y, 0);
}

/** From home through a match and back, by touch. Tells what the match was worth in coins. */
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

const remains = () => ({
  screens: UIMgr._uiArray.map(screen => screen.$uiConfig!.class),
  stage: stage.numChildren,
  timers: timer.count,
  tweens: tween.count,
  pictures: pictures.userCount,
});

it('ten matches in a row leave nothing behind but what they were worth', async () => {
  const left: ReturnType<typeof remains>[] = [];
  for (let i = 0; i < 10; i++) {
    const isHunter = i % 2 === 1;
    user.addProp(SHADOW_PASS, 1);
    const before = { gold: user.gold, exp: user.playerExp, passes: user.getprops(SHADOW_PASS) };
    // Some end in the middle of the opening.
    const coins = await round(isHunter, i * 500);
    expect(coins).toBeGreaterThan(0);
    expect([user.gold - before.gold, user.playerExp - before.exp]).toEqual([coins, 60]);
    expect(user.getprops(SHADOW_PASS)).toBe(before.passes - Number(isHunter));
    await pass(1500);
    left.push(remains());
  }
  for (const each of left) expect(each).toEqual(left[0]);
}, 120_000);

it('a cut line leads home with a word, whatever was on its way, and costs nothing', async () => {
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
