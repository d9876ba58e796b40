import { beforeAll, expect, it, vi } from 'vitest';
import { NightPlayer } from '../../dev/NightPlayer.ts';
import { pictures } from '../../engine/assets/pictures.ts';
import { storage } from '../../engine/host/storage.ts';
import { pass } from '../../engine/testing.ts';
import { GameManager } from '../../match/GameManager.ts';
import { UserData } from '../../services/UserData.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { enterHome } from '../enterHome.ts';
import { openGame, reach, receive, tap, until } from '../../testing.ts';

const THIRD_FROM_THE_LEFT = 100102;

const user = UserData.instance;

/** Opens the first choice of a character on a device without a profile, and chooses one. */
async function chooseOnNewDevice() {
  storage.attach(undefined);
  Object.assign(user, new UserData());
  user.init();
  user.canSign = false;
  const choice = UIMgr.openUI(UIConfig.GuideSelectRoleView)!;
  await until(() => choice.contentView.visible && !choice.curtain.visible);
  await tap(choice.rb3);
  await pass(1400);
  return choice;
}

beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  await openGame();
  await pictures.enableAtlases('fileconfig.json');
  void enterHome();
});

it('a new player chooses a character, plays the tutorial, and gets the reward at home', async () => {
  const choice = await reach(UIConfig.GuideSelectRoleView);
  await until(() => choice.contentView.visible && !choice.curtain.visible);
  await tap(choice.rb4);
  await pass(1400);
  await tap(choice.close_btn);
  await tap(choice.rb3); // too early: the camera is still returning
  expect(choice.selId).toBe(4);
  await pass(1400);
  await tap(choice.rb3);
  await tap(choice.continue_btn);

  await reach(UIConfig.GameView);
  // If the page is closed during the tutorial, it starts again, and nothing from the first try is kept.
  user.init();
  expect([user.isnoviciate, user.roleSkins, user.getPropNum(30101)]).toEqual([true, [], 0]);
  // On the other device the tutorial hadn't started yet.
  receive({ _isnoviciate: true, _is20230714first: true });
  const player = new NightPlayer(GameManager.instance, 0);
  await until(() => (player.act(), UIMgr.findUI(UIConfig.IndexView)));
  expect(user.roleSkins).toEqual([THIRD_FROM_THE_LEFT]);
  expect([30101, 30104, 30201].map(id => user.getPropNum(id))).toEqual([1, 1, 1]);
  expect([user.isnoviciate, user.is20230714first]).toEqual([false, false]);
  await tap((await reach(UIConfig.GetRoleView)).sure_btn);
  await tap((await reach(UIConfig.GetRewardView)).sure_btn);
  await reach(UIConfig.IndexView);
});

it('a player from another device, whose profile arrives late, goes home instead', async () => {
  const choice = await chooseOnNewDevice();
  receive({ _isnoviciate: false, _gameTimes: 40, _roleSkins: [100302], _curSkin: 100302 });
  await tap(choice.continue_btn);
  await until(() => choice.destroyed);
  await reach(UIConfig.IndexView);
  expect([user.isnoviciate, user.gameTimes, user.roleSkins]).toEqual([false, 40, [100302]]);
});

it('a known player whose profile arrives during the tutorial has it at the end, and gets no reward', async () => {
  const choice = await chooseOnNewDevice();
  await tap(choice.continue_btn);
  await reach(UIConfig.GameView);
  receive({ _isnoviciate: false, _gameTimes: 41, _roleSkins: [100302], _curSkin: 100302 });
  const player = new NightPlayer(GameManager.instance, 0);
  await until(() => (player.act(), UIMgr.findUI(UIConfig.IndexView)));
  await pass(500);
  expect([user.isnoviciate, user.gameTimes, user.roleSkins, user.curSkin, !!UIMgr.findUI(UIConfig.GetRewardView)]).toEqual([false, 41, [100302], 100302, false]);
});

it('the exit button disappears with a player who has left too early and hidden again', async () => {
  await tap((await chooseOnNewDevice()).continue_btn);
  const { hide_btn, exhide_btn } = await reach(UIConfig.GameView);
  const match = GameManager.instance;
  const player = new NightPlayer(match, 0);
  await until(() => (player.act(), exhide_btn.visible));
  await tap(exhide_btn.btn);
  await pass(1000);
  await tap(hide_btn.btn);
  await until(() => match.bossMonsterEntities[0]!.bttree.database.getDataByName('MonsterStandBy'));
  await tap(exhide_btn.btn);
  await pass(3000);
  expect([hide_btn.visible, exhide_btn.visible]).toEqual([true, false]);
  await until(() => (player.act(), UIMgr.findUI(UIConfig.IndexView)));
  UIMgr.closeUIWithoutAny(UIConfig.GameView);
});

it('during the first character choice only the highlighted buttons work, until a prop is selected', async () => {
  GameManager.instance.initRoleMsg();
  const choice = UIMgr.openUI(UIConfig.SelRoleView)!;
  await pass(1500);
  const guide = await reach(UIConfig.GuidePropView);
  await tap(choice.start_btn);
  await tap(choice.propBox1);
  expect([guide.stepID, choice.propBox.visible, user.isHideModeFirst]).toEqual([1, false, true]);
  await tap(choice.skillbox);
  expect(guide.stepID).toBe(2);
  await tap(choice.propBox2);
  expect([guide.stepID, choice.propBox.visible]).toEqual([3, true]);
  choice.props.onSuitProp({ propId: 30101, total: 1, isTry: false });
  expect([user.isHideModeFirst, UIMgr.findUI(UIConfig.GuidePropView)]).toEqual([false, null]);
});

it('the finger of that guide appears at the first button, not in the corner of the screen', async () => {
  const guide = UIMgr.openUI(UIConfig.GuidePropView)!;
  expect(guide.stepAni.visible).toBe(false);
  await pass(50);
  expect([guide.stepAni.visible, guide.stepAni.x > guide.width / 2]).toEqual([true, true]);
  guide.leave();
});

it('the guide of the first hunter choice ends with a tap on the skill, so nobody has to watch a video', async () => {
  GameManager.instance.changePattern(PatternType.CatcherIII);
  GameManager.instance.initRoleMsg();
  const choice = UIMgr.openUI(UIConfig.SelMonsterView)!;
  await reach(UIConfig.GuidePropView);
  await tap(choice.skillbox);
  expect([choice.btn_try.visible, user.isBossModeFirst, UIMgr.findUI(UIConfig.GuidePropView)]).toEqual([true, false, null]);
});
