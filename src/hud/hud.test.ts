import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { pictures } from '../engine/assets/pictures.ts';
import { classes } from '../engine/core/classes.ts';
import { stage } from '../engine/stage/stage.ts';
import { pass, steps } from '../engine/testing.ts';
import { Box } from '../engine/ui/Box.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { UserData } from '../services/UserData.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { MASK_Z, TOP_Z } from '../shell/pages/layers.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { BasePropEntity } from '../world/objects/BasePropEntity.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { PlayerBehaviorMsg } from '../world/state/PlayerBehaviorMsg.ts';
import { loadTables } from '../world/testing.ts';
import { GameView } from './GameView.ts';
import { HeadSlot } from './heads/HeadSlot.ts';
import { bareHud } from './testing.ts';

let on: Awaited<ReturnType<typeof bareHud>>;

// Pictures aren't needed here, and one that arrives late would be drawn at a random moment.
beforeAll(() => {
  vi.spyOn(pictures, 'use').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
beforeAll(loadTables);
beforeEach(async () => void (on = await bareHud()));

function tap(node: Node2D, id = 1): void {
  const { x, y } = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
  stage.pointer('down', x, y, id);
  stage.pointer('up', x, y, id);
}

const potion = () => Object.assign(new BasePropEntity(), { cfg: ConfigMgr.instance.getPropCfgById(30101)! });

it('the cooldown starts after a successful use, is exact, and continues while the button is hidden', async () => {
  const { hud, view } = on;
  const use = vi.fn(() => true);
  hud.showBtnBox(true);
  hud.showSkillBtn(true);
  hud.setSkillBtnClick(use, 3000);
  const { btn, time_txt } = view.skill_btn;
  use.mockReturnValueOnce(false);
  tap(btn);
  await steps(1, 400);
  tap(btn);
  expect(time_txt.text).toBe('3.0s');
  hud.showSkillBtn(false);
  await steps(10, 100);
  hud.showSkillBtn(true);
  await steps(19, 100);
  expect(time_txt.text).toBe('0.1s');
  tap(btn);
  expect(use).toHaveBeenCalledTimes(2);
  await steps(1, 100);
  await steps(1, 300);
  tap(btn);
  expect(use).toHaveBeenCalledTimes(3);
});

it('a button reacts in the frame in which it is pressed', () => {
  const { hud, view } = on;
  hud.showBtnBox(true);
  hud.showTreatBtn(true);
  view.treat_btn.btn.scale(1);
  const { x, y } = view.treat_btn.btn.localToGlobal({ x: 64, y: 64 });
  stage.pointer('down', x, y, 1);
  expect(view.treat_btn.alpha).toBeLessThan(0.8);
  stage.pointer('up', x, y, 1);
  expect(view.treat_btn.alpha).toBe(1);
});

it('hiding works if the hide point was in reach when the button was pressed', () => {
  const { hud, view } = on;
  const hide = vi.fn();
  hud.showBtnBox(true);
  hud.showHideBtn(true);
  hud.setHideBtnClick(hide, on);
  view.hide_btn.btn.scale(1);
  const { x, y } = view.hide_btn.btn.localToGlobal({ x: 64, y: 64 });
  stage.pointer('down', x, y, 1);
  hud.showHideBtn(false);
  stage.pointer('up', x, y, 1);
  expect(hide).toHaveBeenCalledOnce();
});

it('one finger steers while another taps, and taps on buttons do not turn the camera', async () => {
  const { hud, view } = on;
  const [steer, act, turn] = [vi.fn(), vi.fn(), vi.fn()];
  hud.showRocker(true);
  hud.addRockerControl(steer);
  hud.showBtnBox(true);
  hud.showHideBtn(true);
  hud.setHideBtnClick(act, on);
  hud.addCameraOnceMoveEvent(turn);
  const { x, y } = view.rocker.localToGlobal({ x: 130, y: 30 });
  stage.pointer('down', x, y, 1);
  await pass(300);
  tap(view.hide_btn.btn, 2);
  await steps(1);
  expect(act).toHaveBeenCalledOnce();
  expect(turn).not.toHaveBeenCalled();
  expect(steer).toHaveBeenLastCalledWith(180, 1);
});

it('a finger that already touches the joystick when it appears steers at once, a hovering mouse does not', async () => {
  const { hud, view } = on;
  const steer = vi.fn();
  hud.showRocker(true);
  hud.addRockerControl(steer);
  await steps(1);
  const { x, y } = view.rocker.localToGlobal({ x: 130, y: 30 });
  stage.pointer('move', x, y, 2);
  hud.showRocker(false);
  stage.pointer('down', x, y, 1);
  await steps(1);
  expect(steer).toHaveBeenLastCalledWith(-1, 0);
  hud.showRocker(true);
  await steps(1);
  expect(steer).toHaveBeenLastCalledWith(180, 1);
  stage.pointer('up', x, y, 1);
  hud.showRocker(true);
  await steps(1);
  expect(steer).toHaveBeenLastCalledWith(-1, 0);
});

it('a finger on the joystick during a fade steers afterwards, unless it turns the camera', async () => {
  const { hud, view } = on;
  const steer = vi.fn();
  const curtain = stage.addChild(new Box());
  Object.assign(curtain, { mouseEnabled: true, zOrder: MASK_Z });
  curtain.size(stage.width, stage.height);
  hud.showRocker(true);
  hud.addRockerControl(steer);
  const { x, y } = view.rocker.localToGlobal({ x: 130, y: 30 });
  stage.pointer('down', 700, 300, 2);
  stage.pointer('move', x, y, 2);
  await steps(2);
  expect(steer).toHaveBeenLastCalledWith(-1, 0);
  stage.pointer('down', x, y, 1);
  await steps(2);
  // The thumb is lifted and put down again.
  stage.pointer('up', x, y, 1);
  stage.pointer('down', x, y, 1);
  curtain.destroy();
  await steps(2);
  expect(steer).toHaveBeenLastCalledWith(180, 1);
  hud.removeRockerControl();
  await steps(2);
  expect(steer).toHaveBeenLastCalledWith(-1, 0);
});

it('a button is only animated when its action becomes possible', async () => {
  const { hud, view } = on;
  const { btn, shine_ani } = view.pick_btn;
  hud.showPickBtn(true);
  expect(btn.scaleX).toBe(0);
  await pass(600);
  hud.showPickBtn(true);
  expect(btn.scaleX).toBe(1);
  expect(shine_ani.visible).toBe(false);
});

it('empty slots fade out, items react to taps, and blocked items ignore them', async () => {
  const { hud, view } = on;
  const use = vi.fn();
  hud.setPropGridNum(3);
  hud.showPropBox(true);
  hud.setPropBtnClick(use);
  hud.updatePropBox([null, potion()]);
  await pass(3600);
  expect([view.propBox.slot1.alpha, view.propBox.slot2.alpha]).toEqual([0, 1]);
  hud.showPropBtnAllMask(true);
  tap(view.propBox.slot2);
  expect(use).not.toHaveBeenCalled();
  hud.showPropBtnAllMask(false);
  tap(view.propBox.slot2);
  expect(use).toHaveBeenCalledExactlyOnceWith(1);
});

it('each message has one line in the feed, and later lines move up when one is removed', () => {
  const { panel } = on.view.msgbox;
  const told = ['一', '二', '三'].map(desc => Object.assign(PlayerBehaviorMsg.create(), { desc, headType: 1 }));
  for (const msg of [...told, told[1]!]) EventMgr.instance.event(EventName.UpdatePlayerBehaviorMsg, msg);
  expect(panel.children.map(({ y }) => y)).toEqual([20, 54, 88]);
  EventMgr.instance.event(EventName.RemovePlayerBehaviorMsg, told[1]!);
  expect(panel.children.map(({ y }) => y)).toEqual([20, 54]);
});

it.each([
  ["exceeds the crystal's maximum", 900, 500, 1400, 1000],
  ['goes below zero', 100, -300, -200, 0],
])('a try that %s adds no more than the crystal can take', (_what, before, change, fill, after) => {
  UserData.instance.CrystalNum = before;
  on.hud.setCrystalPro(change, fill);
  expect(UserData.instance.CrystalNum).toBe(after);
});

it('the red overlay pulses and its sound plays once during danger, also in the second match', () => {
  const { hud, view } = on;
  const play = vi.spyOn(SoundMgr.instance, 'loopSound');
  for (let match = 1; match <= 2; match++) {
    hud.hideAll();
    for (let frame = 0; frame < 5; frame++) hud.showRedScreenEffect(true);
    expect(play.mock.calls.filter(([name]) => name === 'approach_danger')).toHaveLength(match);
    hud.showRedScreenEffectOnce();
    expect([view.bloodView.visible, view.bloodView.ani1.isPlaying]).toEqual([true, false]);
    EventMgr.instance.event(EventName.MOVESOUND_END);
  }
});

it('danger with short interruptions plays one continuous sound', async () => {
  const { hud } = on;
  const play = vi.spyOn(SoundMgr.instance, 'loopSound').mockClear();
  const stop = vi.spyOn(SoundMgr.instance, 'stopSoundByName').mockClear();
  hud.hideAll();
  const volumes: unknown[] = [];
  for (let time = 0; time < 3; time++) {
    hud.showRedScreenEffect(true);
    await steps(1);
    volumes.push(play.mock.results[0]!.value?.volume);
    hud.showRedScreenEffect(false);
    await pass(1500);
  }
  expect(volumes).toEqual([1, 1, 1]);
  expect([play, stop].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  await pass(1000);
  expect(stop.mock.calls).toEqual([['approach_danger']]);
  hud.showRedScreenEffect(true);
  expect(play).toHaveBeenCalledTimes(2);
});

it('nothing of the first match is visible in the second', async () => {
  const { match, hud, view } = on;
  const shown = () => visibleParts(view.contentRoot);
  hud.hideAll();
  await steps(2);
  const fresh = shown();
  const hiders = [match.add(1001), match.add(1002)];
  match.roleEntity = hiders[0]!;
  hud.setPropGridNum(3);
  hud.updatePropBox([potion(), potion()]);
  hud.setBuffIconNum(4);
  hud.initHeadIcons(hiders);
  hud.setAddMonstIcon(200701, 60);
  for (const [name, operation] of Object.entries(hud)) if (/^show(?!Line)/.test(name) && typeof operation === 'function' && operation.length <= 1) (operation as (isShown: boolean) => void)(true);
  EventMgr.instance.event(EventName.UpdatePlayerBehaviorMsg, Object.assign(PlayerBehaviorMsg.create(), { desc: '…', headType: 1 }));
  hud.setTips(false, '');
  await pass(500);
  expect(shown().length).toBeGreaterThan(fresh.length + 20);
  EventMgr.instance.event(EventName.removeThis);
  hud.hideAll();
  await steps(2);
  hud.setTopUIByPattern(PatternType.Guide);
  expect(shown()).toEqual(fresh);
  // even if the box around them is hidden, because it will be shown again
  expect(view.btnBox.children.filter(({ visible }) => visible)).toEqual([]);
});

it.each([
  ['a hider', 'headIconContainer'],
  ['a hunter', 'headIconContainerCatcher'],
] as const)('%s reads the longest names of all hiders side by side, 18 points high', (_who, row) => {
  const { match, view } = on;
  const hiders = ['听不见听不见呀', '锅包肉yyds呀', 'Kevin凯文好', 'MMMMMMM'].map(name => {
    const hider = match.add(1001);
    hider.roleData.getName = () => name;
    return hider;
  });
  view[row].init(hiders);
  const labels = view[row].children.filter(part => part instanceof HeadSlot).map(slot => slot.lab_playerName);
  const spans = labels.map(label => {
    const [middle, half] = [label.localToGlobal({ x: label.width / 2, y: 0 }).x, (label.textWidth * label.parent!.scaleX) / 2];
    return [middle - half, middle + half] as const;
  });
  for (const [i, [left]] of spans.entries()) if (i > 0) expect(left).toBeGreaterThan(spans[i - 1]![1]);
  for (const label of labels) expect(label.fontSize * label.parent!.scaleX).toBeCloseTo(18);
  expect(labels.map(({ lines }) => lines.length)).toEqual([2, 2, 2, 2]);
});

it('each tip is visible for its own duration', async () => {
  const { hud, view } = on;
  hud.setTipsLimitTime(true, '大门封印解除了,请前往大门！', 3000);
  await pass(2000);
  hud.setTips(true, '怪物就在附近');
  await pass(2000);
  expect(view.imgTips.visible).toBe(true);
});

it('hiding an old message leaves a newer one visible for its whole time', async () => {
  const { hud, view } = on;
  hud.setTipsLimitTime(true, '不行，必须出去了', 2000);
  hud.setTipsLimitTime(true, '大门封印解除了,请前往大门！', 3000);
  hud.setTips(false, '不行，必须出去了');
  hud.setTipsLimitTime(false, '不行，必须出去了', 2000);
  await pass(2900);
  expect(view.imgTips.visible).toBe(true);
  hud.setTips(false, '大门封印解除了,请前往大门！');
  expect(view.imgTips.visible).toBe(false);
});

it.each([[1334, 750], [1024, 768], [844, 390], [2400, 1080]])('in a window of %i × %i pixels, short messages cover neither the news nor longer ones', async (width, height) => {
  stage.setDisplay(width, height);
  classes.register(UIConfig.GameView.class, GameView);
  const view = UIMgr.openUI(UIConfig.GameView)!;
  UIMgr.showTips('牵引成功');
  await pass(300);
  const [tip] = stage.children.flatMap(({ children, zOrder }) => (zOrder === TOP_Z ? children.filter(({ visible }) => visible) : []));
  const bottom = tip!.localToGlobal({ x: 0, y: tip!.height }).y;
  for (const text of [view.msgbox, view.labTips]) expect(text.localToGlobal({ x: 0, y: 0 }).y).toBeGreaterThan(bottom);
  UIMgr.closeUI(UIConfig.GameView);
});

it('the story before the tutorial is told on a black screen, also in a very low window', async () => {
  stage.setDisplay(844, 320);
  on.view.left = on.view.right = 0;
  on.hud.showGuideBg(true);
  await steps(1);
  const { bg } = on.view.guideView;
  expect([0, bg.width].map(x => Math.round(bg.localToGlobal({ x, y: 0 }).x))).toEqual([0, Math.round(stage.width)]);
});

it('repeated calls with the same values draw nothing', async () => {
  const { match, hud, view } = on;
  const player = match.addPlayer();
  match.roleEntity = player;
  hud.initHeadIcons([player]);
  hud.updatePropBox([potion()]);
  const everyFrame = () => {
    for (const show of ['showPickBtn', 'showHideBtn', 'showInstallBtn', 'showTreatBtn', 'showPropBtnAllMask', 'showSkillBtn'] as const) hud[show](true);
    hud.showRoleIndicationTip(true, false);
    hud.showRedScreenEffectOnce();
    hud.showStrugleView(false);
    hud.showHatred(2001, 30, 10, 10, 10, 0, 100);
    hud.setBuffMaskPro(1, 0.2501);
    hud.setTipsLimitTime(true, '怪物就在附近', 3000);
    hud.updateIndicationPos(0, player, player, false);
    EventMgr.instance.event(EventName.UpdatePlayerBehaviorMsg, told);
  };
  const told = Object.assign(PlayerBehaviorMsg.create(), { desc: '玩家', name1: '阿武', desc1: '已经被击倒', hasName: true, isself: true });
  everyFrame();
  await pass(1500);
  const drawn: string[] = [];
  watchDrawing(view, name => drawn.push(name));
  for (let frame = 0; frame < 5; frame++) {
    everyFrame();
    await steps(1);
  }
  expect(drawn).toEqual([]);
});

/** Calls `hear` for each node that would have to be redrawn. */
function watchDrawing(node: Node2D, hear: (name: string) => void, path = node.constructor.name): void {
  node.changes = 0;
  node.picture = { markChanged: () => hear(path), destroy: () => {} };
  node.children.forEach((child, i) => watchDrawing(child, hear, `${path}/${i}`));
}

/** The visible nodes, as paths of child indices. */
function visibleParts(node: Node2D, path = ''): string[] {
  return node.children.flatMap((child, i) => (child.visible ? [`${path}/${i}`, ...visibleParts(child, `${path}/${i}`)] : []));
}
