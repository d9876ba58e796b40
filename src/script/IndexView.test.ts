import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { pictures } from '../engine/assets/pictures.ts';
import { stage } from '../engine/stage/stage.ts';
import { freshEngine, steps } from '../engine/testing.ts';
import { Main } from '../main.ts';
import { UserData } from '../services/UserData.ts';
import { changePlatform } from '../shell/platform/platform.ts';
import { PlatformType } from '../shell/platform/PlatformType.ts';
import { UIConfig, type ViewEntry } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { loadTables } from '../world/testing.ts';
import { headPortraits } from './catalogue/headPortraits.ts';

const user = UserData.instance;

beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  changePlatform({ platType: PlatformType.None });
  new Main();
  await pictures.enableAtlases('fileconfig.json');
  await loadTables();
  user.init();
});

beforeEach(() => {
  UIMgr.closeUIWithoutAny(UIConfig.LogoView);
  freshEngine();
  stage.setDisplay(1334, 750);
  Object.assign(user, { isnoviciate: false, is20230714first: false, canSign: true, sceneNum: -1, addCollectAward: 0, gold: 0 });
});

/** Closes the top screen and returns the entry of the one that follows. */
async function next(): Promise<ViewEntry | undefined> {
  UIMgr.closeUI(UIMgr.topUI()!.$uiConfig);
  await steps(3);
  return UIMgr.topUI()?.$uiConfig;
}

it('popups at the home screen appear one after another, and none is lost', async () => {
  Object.assign(user, { is20230714first: true, sceneNum: 1010 });
  UIMgr.openUI(UIConfig.IndexView);
  await steps(3);
  expect(UIMgr.topUI()?.$uiConfig).toBe(UIConfig.GetRewardView);
  expect(await next()).toBe(UIConfig.SignView);
  expect([user.gold, user.addCollectAward]).toEqual([0, 0]);
  expect(await next()).toBe(UIConfig.GetRewardView);
  expect([user.gold, user.addCollectAward, user.is20230714first]).toEqual([800, 1, false]);
  expect(await next()).toBe(UIConfig.IndexView);
  // The second time only the popups appear that are still due.
  await next();
  UIMgr.openUI(UIConfig.IndexView);
  await steps(3);
  expect([UIMgr.topUI()?.$uiConfig, await next(), user.gold]).toEqual([UIConfig.SignView, UIConfig.IndexView, 800]);
});

it('the sign-in popup does not appear right after the tutorial', async () => {
  UIMgr.openUI(UIConfig.IndexView, { isguide: true });
  await steps(3);
  const home = UIMgr.findUI(UIConfig.IndexView)!;
  expect([UIMgr.topUI()?.$uiConfig, home.signRed.visible]).toEqual([UIConfig.IndexView, true]);
});

it("the player's number appears as soon as the server has told it", () => {
  user.userId = -1;
  UIMgr.openUI(UIConfig.IndexView);
  user.userId = 27842633261960;
  expect(UIMgr.findUI(UIConfig.IndexView)!.uid.text).toBe('UID: 27842633261960');
});

it("after the tutorial, the home screen shows the chosen character's portrait", async () => {
  user.roleSkins = [];
  UIMgr.openUI(UIConfig.IndexView, { isguide: true });
  user.addRoleSkin(100202);
  await steps(3);
  expect(UIMgr.findUI(UIConfig.IndexView)!.playerheadIcon.skin).toBe(headPortraits()[0]);
});
