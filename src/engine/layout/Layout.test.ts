import { beforeEach, expect, expectTypeOf, it, vi } from 'vitest';
import { classes } from '../core/classes.ts';
import { engine } from '../Engine.ts';
import { stage } from '../stage/stage.ts';
import { freshEngine, pass } from '../testing.ts';
import type { Box } from '../ui/Box.ts';
import type { Image } from '../ui/Image.ts';
import { timer } from '../time/timer.ts';
import { UIEvent } from '../ui/UIEvent.ts';
import { View } from '../ui/View.ts';
import type { FrameAnimation } from './FrameAnimation.ts';
import { defineLayout } from './Layout.ts';

class Gauge extends View {
  level = 0;
}
classes.register('script/test/Gauge', Gauge);

declare module './LayoutRecord.ts' {
  interface WidgetClasses {
    'script/test/Gauge': Gauge;
  }
}

const key = (index: number, value: unknown, tween = false) => ({ index, value, tween });

const LampUI = defineLayout(View, 'ui.item.LampUI', {
  type: 'View',
  props: { width: 400, height: 300 },
  child: [
    { type: 'Image', props: { var: 'flame', width: 40, height: 60, centerX: 0 } },
    {
      type: 'Box',
      props: { var: 'shade', name: 'shade', width: 200, height: 100, bgColor: '#102030' },
      child: [
        { type: 'Gauge', props: { var: 'oil', runtime: 'script/test/Gauge', level: 3 } },
        { type: 'Box', props: { renderType: 'mask', width: 10, height: 10 } },
      ],
    },
  ],
  animations: [
    { name: 'ani1', frameRate: 20, action: 0, nodes: [{ target: 'flame', keyframes: { alpha: [key(0, 0, true), key(10, 1)], visible: [key(0, false), key(5, true)], y: [key(4, 80)] } }] },
    { name: 'ani2', frameRate: 30, action: 2, nodes: [{ target: 'shade', keyframes: { rotation: [key(0, 0, true), key(29, 58)] } }] },
  ],
});

beforeEach(() => freshEngine());

it('is complete when the constructor returns', () => {
  class Lamp extends LampUI {
    names = this.children.map(child => child.name);
  }
  const lamp = new Lamp();
  expect(lamp.names).toEqual(['', 'shade']);
  expect(lamp.flame.x).toBe(180);
  expect(lamp.oil).toBeInstanceOf(Gauge);
  expect(lamp.oil.level).toBe(3);
  expect(lamp.shade.mask).toBe(lamp.shade.getChildAt(1));
  expect([lamp.ani1.isPlaying, lamp.ani2.isPlaying, lamp.ani2.loop]).toEqual([false, true, true]);
});

it("the compiler knows the fields' types", () => {
  const lamp = new LampUI();
  expectTypeOf(lamp.flame).toEqualTypeOf<Image>();
  expectTypeOf(lamp.shade).toEqualTypeOf<Box>();
  expectTypeOf(lamp.oil).toEqualTypeOf<Gauge>();
  expectTypeOf(lamp.ani1).toEqualTypeOf<FrameAnimation>();
  // @ts-expect-error: no node has this name
  expect(lamp.flam).toBeUndefined();
  const misspelt = () =>
    defineLayout(View, 'ui.item.MisspeltUI', {
      type: 'View',
      child: [{ type: 'Image', props: { name: 'wick' } }, { type: 'Image', props: { var: 'flame', name: 'fire' } }],
      // @ts-expect-error: an animation moves a node that isn't there
      animations: [{ name: 'ani1', nodes: [{ target: 'wick', keyframes: {} }, { target: 'flam', keyframes: {} }] }],
    });
  expect(misspelt).toBeTypeOf('function');
});

it("a list's cells have their named parts as fields, and show rows of data", () => {
  const ShopUI = defineLayout(View, 'ui.item.ShopUI', {
    type: 'View',
    child: [
      {
        type: 'List',
        props: { var: 'goods', width: 100, height: 90, repeatX: 1, vScrollBarSkin: '' },
        child: [{ type: 'Box', props: { renderType: 'render', width: 100, height: 40 }, child: [{ type: 'Box', child: [{ type: 'Label', props: { name: 'title' } }] }, { type: 'Image', props: { var: 'icon' } }] }],
      },
      { type: 'List', props: { var: 'gauges', width: 100, height: 90 }, child: [{ type: 'Gauge', props: { renderType: 'render', runtime: 'script/test/Gauge', width: 10, height: 10 } }] },
    ],
  });
  const shop = stage.addChild(new ShopUI());
  const rows = Array.from({ length: 9 }, (_, i) => ({ title: `灯 ${i}`, share: i / 10 }));
  shop.goods.show(rows, (cell, row, index) => {
    cell.title.text = `${index} ${row.title}`;
    cell.icon.alpha = row.share;
  });
  shop.goods.scrollTo(4);
  expect(shop.goods.cells.map(cell => [cell.title.text, cell.icon.alpha])).toEqual([4, 5, 6].map(i => [`${i} 灯 ${i}`, i / 10]));
  shop.gauges.show([7, 8], (cell, level) => (cell.level = level));
  expect(shop.gauges.getCell(1)!.level).toBe(8);
  expectTypeOf(shop.gauges.cells[0]!.level).toEqualTypeOf<number>();
  // @ts-expect-error: parts of cells are no fields of the layout
  expect(shop.icon).toBeUndefined();
});

it('unknown widgets, classes and properties are reported, and the rest is built', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const BrokenUI = defineLayout(View, 'ui.item.BrokenUI', {
    type: 'View',
    child: [{ type: 'Lantern', child: [{ type: 'Label', props: { var: 'title', text: '灯', glitter: 7 } }] }, { type: 'Box', props: { runtime: 'script/nowhere' } }],
  });
  expect(new BrokenUI().title.text).toBe('灯');
  expect(new BrokenUI().numChildren).toBe(2);
  expect(warn).toHaveBeenCalledTimes(3);
  warn.mockRestore();
});

it('keyframes run in game time, hold or interpolate, and report labels and the end', async () => {
  const { flame, ani1 } = new LampUI();
  const heard: unknown[] = [];
  ani1.addLabel('spark', 7);
  ani1.on(UIEvent.LABEL, heard, (...data: unknown[]) => heard.push(...data), ['bound']);
  ani1.once(UIEvent.COMPLETE, heard, () => heard.push('end'));
  ani1.play();
  expect([flame.alpha, flame.visible, flame.y]).toEqual([0, false, 0]);
  await pass(250);
  expect(flame.alpha).toBeCloseTo(0.5);
  expect([flame.visible, flame.y, heard]).toEqual([true, 80, []]);
  // one slow frame that passes both the label and the end
  await pass(17);
  engine.step(400);
  expect(heard).toEqual(['bound', 'spark', 'end']);
  expect([flame.alpha, ani1.isPlaying]).toEqual([1, false]);
  ani1.resetNodes();
  expect([flame.alpha, flame.visible]).toEqual([0, false]);
});

it('a loop ends one frame after its last keyframe', async () => {
  const { shade, ani2 } = new LampUI();
  await pass(500);
  expect(shade.rotation).toBeCloseTo(30);
  await pass(500);
  expect(shade.rotation).toBeCloseTo(0);
  ani2.gotoAndStop(10);
  await pass(100);
  expect(shade.rotation).toBe(20);
});

it('is initialised when it is added, widgets first, and leaves nothing behind', async () => {
  const heard: string[] = [];
  class Screen extends LampUI {
    override onAwake() {
      heard.push(`awake with ${String(this.dataSource)}`);
    }
    override onEnable() {
      heard.push('enable');
    }
    override onDisable() {
      heard.push('disable');
    }
    override onClosed() {
      heard.push('closed');
    }
  }
  const screen = new Screen();
  screen.oil.onAwake = () => heard.push('oil');
  screen.dataSource = 'data';
  stage.addChild(screen);
  expect(heard.splice(0)).toEqual(['oil', 'awake with data', 'enable']);
  screen.active = false;
  screen.active = true;
  expect(heard.splice(0)).toEqual(['disable', 'enable']);
  const tick = () => heard.push('tick');
  screen.timer.loop(10, heard, tick);
  screen.close();
  screen.destroy();
  // A callback that was still waiting, for example for a file, may start a timer after the screen has closed.
  screen.timer.once(10, heard, tick);
  expect(heard.splice(0)).toEqual(['disable', 'closed']);
  await pass(100);
  expect([heard, timer.count, stage.numChildren, screen.oil.destroyed]).toEqual([[], 0, 0, true]);
});

it('can close itself during initialisation, and is then never enabled', () => {
  const heard: string[] = [];
  class Refused extends LampUI {
    override onAwake() {
      this.close();
    }
    override onEnable() {
      heard.push('enable');
    }
    override onDisable() {
      heard.push('disable');
    }
  }
  stage.addChild(new Refused());
  expect([heard, stage.numChildren]).toEqual([[], 0]);
});
