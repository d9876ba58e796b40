import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { loader } from '../../engine/assets/Loader.ts';
import { pictures } from '../../engine/assets/pictures.ts';
import type { LitMaterial } from '../../engine/materials/LitMaterial.ts';
import { stage } from '../../engine/stage/stage.ts';
import { freshEngine, pass, steps } from '../../engine/testing.ts';
import { UIEvent } from '../../engine/ui/UIEvent.ts';
import { Main } from '../../main.ts';
import { GameManager } from '../../match/GameManager.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { UserData } from '../../services/UserData.ts';
import { changePlatform } from '../../shell/platform/platform.ts';
import { PlatformType } from '../../shell/platform/PlatformType.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { MaterialCache } from '../../world/materials/MaterialCache.ts';
import { ShaderInit } from '../../world/materials/ShaderInit.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { loadTables } from '../../world/testing.ts';
import { tap } from '../../testing.ts';
import { openHud } from '../enterHome.ts';
import type { SelRoleView } from '../SelRoleView.ts';

const POTION = 30101;
const BOXER = 2;
const SINGER = 5;
const DANCER = 9;

const user = UserData.instance;
const match = GameManager.instance;
let view: SelRoleView;
let tips: ReturnType<typeof vi.spyOn>;

beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  changePlatform({ platType: PlatformType.None, playVideo: done => done(true) });
  new Main();
  ShaderInit.instance.init();
  await pictures.enableAtlases('fileconfig.json');
  await loadTables();
  user.init();
});

beforeEach(async () => {
  UIMgr.closeUIWithoutAny(UIConfig.LogoView);
  freshEngine();
  stage.setDisplay(1334, 750);
  UIMgr.initPageAni();
  Object.assign(user, { isHideModeFirst: false, roleSkins: [100102], curSkin: 100102 });
  openHud();
  match.changePattern(PatternType.Normal);
  match.initRoleMsg();
  tips = vi.spyOn(UIMgr, 'showTips').mockImplementation(() => {});
  view = UIMgr.openUI(UIConfig.SelRoleView)!;
  await pass(1500);
});

const press = async (button: { event(type: string): boolean }) => {
  button.event(UIEvent.DOWN);
  await pass(1100);
};

it('a borrowed character needs a video, and is then available for three minutes', async () => {
  view.headIconPanel.vScrollBar.value = BOXER * 124;
  await steps(2);
  expect([view.choice.skin.id, view.btn_try.visible]).toEqual([100302, true]);
  await press(view.start_btn);
  expect(tips).toHaveBeenLastCalledWith('暂未获得该英雄');
  await press(view.btn_try);
  expect([view.btn_try.visible, view.lab_freeTimeRight.text]).toEqual([false, '03:00']);
  await press(view.start_btn);
  await pass(500);
  expect(UIMgr.topUI()?.$uiConfig).toBe(UIConfig.MatchView);
  expect(match.playerDatas.filter(({ cfg }) => cfg.id === 1003)).toHaveLength(1);
});

it('a skin that is tapped is selected', async () => {
  const { x, y } = view.skinpanle.localToGlobal({ x: 67, y: 255 });
  stage.pointer('down', x, y, 0);
  await steps(2);
  stage.pointer('up', x, y, 0);
  expect(view.choice.skin.id).toBe(100103);
});

it('after the window has become narrower, the guide still highlights the skill', async () => {
  user.isHideModeFirst = true;
  const guide = UIMgr.openUI(UIConfig.GuidePropView)!;
  await steps(3);
  stage.setDisplay(1024, 768);
  await steps(3);
  await tap(view.skillbox);
  expect(guide.stepID).toBe(2);
});

it('no more props can be carried than the player owns, and a prop from a video counts at once', async () => {
  user.addProp(POTION, 2 - user.getprops(POTION));
  const { props } = view;
  props.updatePropList();
  const line = (isTry: boolean) => (view.propList.array as Parameters<typeof props.onSuitProp>[0][]).find(each => each.propId === POTION && each.isTry === isTry)!;
  props.onSuitProp(line(false));
  props.onSuitProp(line(false));
  expect(user.suiProps).toEqual([`${POTION}_2`, `${POTION}_2`, '']);
  props.onVideoGetProp(line(true));
  expect([user.suiProps, line(false).total]).toEqual([[`${POTION}_3`, `${POTION}_3`, ''], 3]);
  props.onVideoGetProp(line(true));
  expect(tips).toHaveBeenLastCalledWith('今日取道具获取到达上限');
  props.onRemoveProp(0);
  expect(props.checkNeedTakeProp()).toBe(false);
  props.onRemoveProp(1);
  expect(props.checkNeedTakeProp()).toBe(true);
});

it('a figure that could not be loaded appears when the connection is back', async () => {
  const { source, retryNum } = loader;
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  Object.assign(loader, { source: () => Promise.reject(new Error('cut')), retryNum: 0 });
  view.headIconPanel.vScrollBar.value = DANCER * 124;
  await vi.waitFor(() => expect(tips).toHaveBeenLastCalledWith('网络异常,请检查网络~'));
  expect(view.proBox.visible).toBe(true);
  Object.assign(loader, { source, retryNum });
  await vi.waitFor(() => expect(view.proBox.visible).toBe(false), 20_000);
  errors.mockRestore();
});

it('a character that is chosen again while it loads appears only once', async () => {
  const create = vi.spyOn(match.mapMgr, 'createRoleBySkinId');
  const { source } = loader;
  let goOn!: () => void;
  const pause = new Promise<void>(resolve => (goOn = resolve));
  loader.source = async (...file) => pause.then(() => source(...file));
  for (const place of [SINGER, BOXER, SINGER]) view.headIconPanel.vScrollBar.value = place * 124;
  loader.source = source;
  create.mockClear();
  goOn();
  await vi.waitFor(() => expect(view.proBox.visible).toBe(false), 20_000);
  await pass(1000);
  expect(create.mock.calls).toEqual([[100602]]);
});

it('a figure that is chosen again while it fades out does not flash', async () => {
  await loader.load([100102, 100202].map(id => ConfigMgr.instance.getSkinModelUrl(id)));
  const coat = MaterialCache['r_1001_1']!.DefaultMat as LitMaterial;
  view.headIconPanel.vScrollBar.value = 124;
  await pass(100);
  view.headIconPanel.vScrollBar.value = 0;
  expect(coat.albedoColorA).toBeCloseTo(0.5, 1);
});
