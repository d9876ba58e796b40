import { beforeEach, describe, expect, it, vi } from 'vitest';
import { classes } from '../engine/core/classes.ts';
import { inputLock } from '../engine/core/inputLock.ts';
import { defineLayout } from '../engine/layout/Layout.ts';
import { stage } from '../engine/stage/stage.ts';
import { freshEngine, pass, steps } from '../engine/testing.ts';
import { timer } from '../engine/time/timer.ts';
import { tween } from '../engine/time/tween.ts';
import type { Image } from '../engine/ui/Image.ts';
import { UIEvent } from '../engine/ui/UIEvent.ts';
import { EventMgr } from './events/EventMgr.ts';
import { GameUtils } from './GameUtils.ts';
import { changePlatform } from './platform/platform.ts';
import { PlatformType } from './platform/PlatformType.ts';
import { UIBaseView } from './UIBaseView.ts';
import { UIConfig, type ViewEntry } from './UIConfig.ts';
import { UIMgr } from './UIMgr.ts';

const heard: string[] = [];

const ScreenUI = defineLayout(UIBaseView, 'ui.view.TestUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750 },
  child: [
    { type: 'Box', props: { var: 'contentRoot', width: 1334, height: 750 }, child: [{ type: 'Image', props: { var: 'button', x: 100, y: 100, width: 200, height: 80 } }] },
  ],
  animations: [{ name: 'ani1', action: 2, frameRate: 30, nodes: [{ target: 'button', keyframes: { alpha: [{ index: 0, value: 0, tween: true }, { index: 20, value: 1 }] } }] }],
});

class Screen extends ScreenUI {
  override onAwake(): void {
    heard.push(`awake over ${UIMgr.topUI()?.$uiConfig?.class ?? 'nothing'}`);
    this.regEvent('RefreshGold', () => heard.push(`RefreshGold ${this.$uiConfig!.class}`));
    this.regClick(this.button, () => heard.push('click'));
    timer.loop(10, this, () => {});
    GameUtils.showDialog(this.button);
  }
  override onShow(): void { heard.push(`show ${this.$uiConfig!.class}`); }
  override onHide(): void { heard.push(`hide ${this.$uiConfig!.class}`); }
}

const open = () => UIMgr.openUI(UIConfig.IndexView) as UIBaseView as Screen;

beforeEach(() => {
  freshEngine();
  changePlatform({ platType: PlatformType.None });
  stage.setDisplay(1334, 750);
  for (const screen of [...UIMgr._uiArray]) UIMgr.closeUI(screen.$uiConfig);
  for (const entry of [UIConfig.IndexView, UIConfig.SignView, UIConfig.GameView]) classes.register(entry.class, Screen);
  heard.length = 0;
});

it('opens, stacks and closes screens, and notifies those below', async () => {
  const index = open();
  expect(UIMgr.openUI(UIConfig.IndexView)).toBeUndefined();
  const told = { closeCb: () => {} };
  const sign = UIMgr.openUI(UIConfig.SignView, told)!;
  expect(sign.dataSource).toBe(told);
  expect(sign.zOrder).toBe(index.zOrder + 1);
  UIMgr.closeUI(UIConfig.SignView);
  await steps(3);
  expect(heard).toEqual(['awake over nothing', 'awake over script/IndexView', 'hide script/IndexView', 'show script/IndexView']);
});

it("open screens adapt to the window's size", () => {
  const screen = open();
  stage.setDisplay(1000, 750);
  expect([screen.width, screen.contentRoot.scaleX]).toEqual([1000, 1000 / 1334]);
  stage.setDisplay(1700, 750);
  expect([screen.width, screen.contentRoot.scaleX]).toEqual([1700, 1]);
});

it('a screen that is opened meanwhile keeps the one below hidden', async () => {
  UIMgr.openUI(UIConfig.IndexView);
  UIMgr.openUI(UIConfig.SignView);
  UIMgr.closeUI(UIConfig.SignView);
  UIMgr.openUI(UIConfig.GameView);
  await steps(3);
  expect(heard.filter(each => each.startsWith('show'))).toEqual([]);
});

it('a screen that is opened by a closing one is not notified as uncovered', async () => {
  open().setCloseCall(() => UIMgr.openUI(UIConfig.SignView), {});
  UIMgr.closeUI(UIConfig.IndexView);
  await steps(3);
  expect(heard).toEqual(['awake over nothing', 'awake over nothing']);
});

it('listeners of closed or destroyed screens are removed', async () => {
  UIMgr.openUI(UIConfig.IndexView);
  const widget = new Screen();
  UIMgr.findUI(UIConfig.IndexView)!.addChild(widget);
  widget.$uiConfig = UIConfig.SignView;
  UIMgr.closeUI(UIConfig.IndexView);
  heard.length = 0;
  EventMgr.instance.event('RefreshGold');
  expect(heard).toEqual([]);
});

it('leaves one screen, or moves to one', () => {
  for (const entry of [UIConfig.GameView, UIConfig.IndexView, UIConfig.SignView]) UIMgr.openUI(entry);
  UIMgr.closeUIWithoutAny(UIConfig.GameView);
  expect(UIMgr._uiArray.map(each => each.$uiConfig)).toEqual([UIConfig.GameView]);
  UIMgr.toUI(UIConfig.IndexView, { isguide: true });
  expect(UIMgr._uiArray.map(each => [each.$uiConfig, each.dataSource])).toEqual([[UIConfig.IndexView, { isguide: true }]]);
});

it('reports a screen without a class, and continues', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(UIMgr.openUI(UIConfig.ShopTipsView)).toBeUndefined();
  expect(error).toHaveBeenCalledWith('openUI error', UIConfig.ShopTipsView);
  error.mockRestore();
});

it('dialogs appear over a dark overlay, also when they are on top again', async () => {
  const entry: ViewEntry = { ...UIConfig.SignView, mask: true, tween: true };
  const screen = UIMgr.openUI(entry)!;
  expect([screen.scaleX, inputLock.isLocked]).toEqual([0, true]);
  await pass(350);
  expect([screen.scaleX, inputLock.isLocked]).toEqual([1, false]);
  const sheet = () => stage.children.find(each => (each as Image).skin === 'game/blank.png');
  for (let i = 0; i < 2; i++) {
    UIMgr.openUI(UIConfig.IndexView);
    expect(sheet()).toBeUndefined();
    UIMgr.closeUI(UIConfig.IndexView);
    await steps(3);
    UIMgr.setTop(entry);
    expect(stage.getChildIndex(sheet()!)).toBe(stage.getChildIndex(screen) - 1);
  }
  UIMgr.closeUI(entry);
  await pass(350);
  expect([screen.destroyed, inputLock.isLocked]).toEqual([true, false]);
});

it('content shrinks on a 4:3 display', () => {
  stage.setDisplay(1000, 750);
  const screen = open();
  expect(screen.contentRoot.scaleX).toBeCloseTo(0.7496, 3);
});

it('opening 200 screens leaves nothing behind', async () => {
  const visit = async () => {
    UIMgr.openUI(UIConfig.IndexView);
    UIMgr.openUI(UIConfig.SignView);
    await steps(2);
    UIMgr.closeUI(UIConfig.SignView);
    UIMgr.closeUI(UIConfig.IndexView);
    await steps(3);
  };
  const left = () => [timer.count, tween.count, stage.numChildren, EventMgr.instance.listenerCount, stage.listenerCount];
  for (let i = 0; i < 5; i++) await visit();
  const before = left();
  for (let i = 0; i < 95; i++) await visit();
  expect(left()).toEqual(before);
});

describe('a button', () => {
  const tap = async () => {
    stage.pointer('down', 200, 140);
    stage.pointer('up', 200, 140);
    await steps(1);
  };

  it('acts once for two quick taps, with one click sound, and swells while it is held', async () => {
    const sound = vi.fn();
    EventMgr.instance.on('SOUND_MGR_PLAY_BTN_CLICK', {}, sound);
    const { button } = open();
    await steps(1);
    await tap();
    await tap();
    expect(heard.filter(each => each === 'click')).toHaveLength(1);
    expect(sound).toHaveBeenCalledOnce();
    stage.pointer('down', 200, 140);
    await pass(250);
    expect(button.scaleX).toBeCloseTo(1.05);
    expect([button.anchorX, button.x]).toEqual([0.5, 200]);
    stage.pointer('up', 200, 140);
    await pass(250);
    expect(button.scaleX).toBe(1);
  });

  it('keeps its size if a tap binds it again', async () => {
    const screen = open();
    const bind = () => screen.regClick(screen.button, bind);
    bind();
    for (let i = 0; i < 3; i++) {
      stage.pointer('down', 200, 140);
      await pass(150);
      stage.pointer('up', 200, 140);
      await pass(400);
    }
    expect(screen.button.scaleX).toBe(1);
  });

  it('with a light effect acts one second later, and unlocks the input if its screen closes', async () => {
    const act = vi.fn();
    const { button } = open();
    const widget = UIMgr.topUI()!.addChild(new UIBaseView());
    button.on(UIEvent.DOWN, widget, UIMgr.ButtonSaoGuangAni, [button, act, null, true]);
    await steps(1);
    await tap();
    expect(inputLock.isLocked).toBe(true);
    await pass(1050);
    expect(act).toHaveBeenCalledOnce();
    expect(inputLock.isLocked).toBe(false);
    await tap();
    UIMgr.closeUI(UIConfig.IndexView);
    expect([inputLock.isLocked, GameUtils.StopPlayclicksound]).toEqual([false, false]);
  });
});
