import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { loader } from '../engine/assets/Loader.ts';
import { storage } from '../engine/host/storage.ts';
import { stage } from '../engine/stage/stage.ts';
import { freshEngine, pass, steps } from '../engine/testing.ts';
import { clock } from '../engine/time/clock.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { remains } from '../dev/remains.ts';
import { Main } from '../main.ts';
import { AndroidMgr } from '../services/AndroidMgr.ts';
import { operatorText } from '../services/server/operatorTexts.ts';
import { ServerApi } from '../services/server/ServerApi.ts';
import { UserData } from '../services/UserData.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { initPageAni } from '../shell/pages/pageMask.ts';
import { changePlatform, platform } from '../shell/platform/platform.ts';
import { PlatformType } from '../shell/platform/PlatformType.ts';
import { UIConfig, type ViewEntry } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { loadTables } from '../world/testing.ts';
import type { RewardItem } from './item/RewardItem.ts';

/** An advertisement's height on the stage, in a window that is 375 points high. */
const AD_HEIGHT = 207;

beforeAll(async () => {
  await loadTables();
  new Main();
});

beforeEach(() => {
  freshEngine();
  stage.setDisplay(1334, 750);
});

afterEach(() => {
  for (const screen of [...UIMgr._uiArray]) UIMgr.closeUI(screen.$uiConfig);
  vi.restoreAllMocks();
});

it('a notice pauses the game for at most six seconds, and does not end a pause by the host', async () => {
  UIMgr.openUI(UIConfig.PopupView, { tips: 'hidden', typeId: 1001 });
  clock.pause('hidden');
  await pass(5900);
  expect(UIMgr.findUI(UIConfig.PopupView)).not.toBeNull();
  await pass(200);
  expect([UIMgr.findUI(UIConfig.PopupView), clock.isPaused]).toEqual([null, true]);
  clock.resume('hidden');
  expect(clock.isPaused).toBe(false);
});

it('the two parts of the policy are always in order', async () => {
  const loadEssential = loader.loadEssential.bind(loader);
  let arrive = () => {};
  const file = (part: 1 | 2) => `texts/privacyPolicy${part}.txt`;
  vi.spyOn(loader, 'loadEssential').mockImplementation(async urls => {
    if (urls[0] === file(1)) await new Promise<void>(done => (arrive = done));
    return loadEssential(urls);
  });
  const { lab_text } = UIMgr.openUI(UIConfig.PrivacyView2)!;
  await pass(3600);
  expect(lab_text.text).toBe('');
  arrive();
  await vi.waitFor(() => expect(lab_text.text).toBe(loader.getRes<string>(file(1))! + loader.getRes<string>(file(2))!));
});

it("the page of a network that requires a log-in isn't shown as the operator's text", async () => {
  vi.stubGlobal('fetch', () => Promise.resolve(new Response('<!doctype html><h1>Log in to this network</h1>')));
  expect(await operatorText('legalLines', () => true)).toMatch(/^抵制不良游戏/);
  vi.unstubAllGlobals();
});

it('consent is stored, and the game loads', () => {
  const { btn_makeSure } = UIMgr.openUI(UIConfig.PrivacyView)!;
  const { x, y } = btn_makeSure.localToGlobal({ x: 200, y: 20 });
  stage.pointer('down', x, y);
  stage.pointer('up', x, y);
  expect([storage.get('QLM4isShowPrivacy'), UIMgr.topUI()!.$uiConfig]).toEqual(['222222222', UIConfig.LoadingView]);
});

it('the desktop popup shows rewards without crediting them', () => {
  const { gold } = UserData.instance;
  const { img_reward } = UIMgr.openUI(UIConfig.AddDesktopView)!;
  const cells = img_reward.children as RewardItem[];
  expect(cells.map(cell => [cell.centerX, cell.scaleX, cell.name_txt.text.split('×')[1]])).toEqual([[-100, 1, '800'], [100, 1, '20']]);
  expect(UserData.instance.gold).toBe(gold);
});

it.each([PlatformType.Wechat, PlatformType.Oppo])('on host %i an advertisement at the lower edge covers no buttons and names, and headings stay visible', platType => {
  const { platType: usual } = platform();
  changePlatform({ platType });
  const arr = [{ id: 1, num: 5 }];
  const popup = UIMgr.openUI(UIConfig.GetRewardView, { arr })!;
  const rewards = UIMgr.openUI(UIConfig.RankGetRewardView, { arr, deturMastery: 0 })!;
  for (const { heading, display } of [popup, rewards]) {
    expect(heading.localToGlobal({ x: 0, y: 0 }).y).toBeGreaterThanOrEqual(0);
    // The rewards' background would cover it.
    expect(heading.parent!.children.indexOf(heading)).toBeGreaterThan(heading.parent!.children.indexOf(display));
  }
  const parts: Node2D[] = [popup.sure_btn, rewards.sure_btn, rewards.double_btn];
  if (platform().isWechat) parts.push(UIMgr.openUI(UIConfig.SelMapView)!.mapName);
  for (const part of parts) expect(part.localToGlobal({ x: 0, y: part.height }).y).toBeLessThanOrEqual(stage.height - AD_HEIGHT);
  changePlatform({ platType: usual });
});

it('after a failed native log-in a tap asks again, once in five seconds; only the first success counts', async () => {
  initPageAni();
  const ask = vi.spyOn(AndroidMgr, 'login').mockImplementation(() => {});
  const logIn = vi.spyOn(ServerApi, 'loginExecution').mockImplementation(() => {});
  const answer = (text: string) => EventMgr.instance.event(EventName.ANDROID_VIVO, text);
  const tap = async () => {
    stage.pointer('down', 600, 300);
    stage.pointer('up', 600, 300);
    await steps(1);
  };
  UIMgr.openUI(UIConfig.LogoView);
  answer('false');
  await tap();
  await pass(2500);
  await tap();
  expect(ask).toHaveBeenCalledTimes(2);
  await pass(2600);
  await tap();
  expect(ask).toHaveBeenCalledTimes(3);
  answer('true');
  answer('true');
  expect(logIn).toHaveBeenCalledOnce();
  // Its pictures may still be loading.
  await vi.waitFor(async () => {
    await pass(100);
    expect(UIMgr.topUI()!.$uiConfig).toBe(UIConfig.LoadingView);
  }, 20_000);
});

it('200 screens leave nothing more behind than ten', async () => {
  const screens: readonly ViewEntry[] = [UIConfig.PopupView, UIConfig.PrivacyView, UIConfig.PrivacyView2, UIConfig.ageTip, UIConfig.AddDesktopView, UIConfig.AddCollectAward, UIConfig.OfficialAccountsView];
  const openAndClose = async (times: number) => {
    for (let i = 0; i < times; i++) {
      const entry = screens[i % screens.length]!;
      UIMgr.openUI(entry, { tips: '…', typeId: 1001 });
      await pass(i % 3 === 0 ? 900 : 100);
      UIMgr.closeUI(entry);
    }
    await pass(3000);
    for (let loaded = -1; loaded !== loader.count; await new Promise(done => setTimeout(done, 200))) loaded = loader.count;
  };
  await openAndClose(10);
  const early = remains();
  await openAndClose(190);
  expect(remains()).toEqual(early);
});

it('the splash stays in the middle when the window changes its shape', async () => {
  stage.setDisplay(1334, 750);
  const view = UIMgr.openUI(UIConfig.LogoView)!;
  stage.setDisplay(900, 750);
  await steps(1);
  expect(view.logo.localToGlobal({ x: 900, y: 375 }).x).toBeCloseTo(450);
  UIMgr.closeUI(UIConfig.LogoView);
});

it('the paragraphs of the age notice never overlap', async () => {
  const notice = UIMgr.openUI(UIConfig.ageTip)!;
  await vi.waitFor(() => expect(notice.item5.text.length).toBeGreaterThan(3));
  const paragraphs = [notice.item0, notice.item1, notice.item2, notice.item3, notice.item4, notice.item5];
  paragraphs.slice(1).forEach((paragraph, i) => expect(paragraph.y).toBeGreaterThan(paragraphs[i]!.y + paragraphs[i]!.textHeight));
  UIMgr.closeUI(UIConfig.ageTip);
});
