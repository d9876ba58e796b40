import { beforeEach, expect, it, vi } from 'vitest';
import { stage } from '../stage/stage.ts';
import { freshEngine, pass, steps } from '../testing.ts';
import { timer } from '../time/timer.ts';
import { Box } from './Box.ts';
import { List } from './List.ts';
import type { Node2D } from './Node2D.ts';
import { UIEvent, type PointerEvent2D } from './UIEvent.ts';

let made: number;

beforeEach(() => {
  freshEngine();
  made = 0;
});

function listOf(rows: number, props: Partial<List> = {}): List {
  const list = stage.addChild(new List());
  list.itemRender = () => {
    made++;
    return new Box().size(100, 40);
  };
  Object.assign(list, { width: 320, height: 100, spaceX: 10, spaceY: 10, array: Array.from({ length: rows }, (_, i) => i) }, props);
  list.renderHandler(list, (cell: Node2D, index) => (cell.name = `row ${index}`));
  return list;
}

const names = (list: List) => list.cells.map(cell => cell.name);

it('only creates cells for visible rows', () => {
  const list = listOf(10_000, { repeatX: 1, vScrollBarSkin: '' });
  expect(names(list)).toEqual(['row 0', 'row 1']);
  expect(list.vScrollBar.max).toBe(10_000 * 50 - 10 - 100);
  const before = made;
  for (let i = 0; i < 200; i++) list.vScrollBar.value = i * 2499;
  list.scrollTo(5000);
  expect(names(list)).toEqual(['row 5000', 'row 5001']);
  expect(list.getCell(5000)!.localToGlobal({ x: 0, y: 0 })).toEqual({ x: 0, y: 0 });
  expect(before).toBeLessThan(6);
  expect(made).toBe(before);
});

it.each<[string, number, Partial<List>, [x: number, y: number]]>([
  ['the given number of columns', 9, { repeatX: 2, vScrollBarSkin: '' }, [0, 50]],
  ['as many columns as fit', 9, { vScrollBarSkin: '' }, [220, 0]],
  ['a single row scrolls horizontally', 9, { repeatX: 5, repeatY: 1, width: 500 }, [220, 0]],
  ['with a horizontal scroll bar', 9, { repeatY: 2, hScrollBarSkin: '' }, [110, 0]],
])('lays out its cells: %s', (_case, rows, props, [x, y]) => {
  expect(listOf(rows, props).getCell(2)).toMatchObject({ x, y });
});

it('a pressed cell stays in place when the list is updated', () => {
  const list = listOf(4, { repeatX: 1, vScrollBarSkin: '' });
  const cell = list.getCell(1)!;
  cell.anchorX = cell.anchorY = 0.5;
  cell.pos(50, 70).scale(1.1);
  list.refresh();
  cell.scale(1);
  expect(cell.getBounds()).toMatchObject({ x: 0, y: 50 });
  list.spaceY = 30;
  expect(list.getCell(1)!.getBounds()).toMatchObject({ x: 0, y: 70 });
});

it('a list that gets shorter shows its end', () => {
  const list = listOf(100, { repeatX: 1, vScrollBarSkin: '' });
  list.scrollTo(90);
  list.array = [0, 1, 2];
  expect(names(list)).toEqual(['row 0', 'row 1', 'row 2']);
  expect(list.scrollY).toBe(40);
});

it('follows the finger, continues to scroll and stops; a drag is not a tap', async () => {
  const list = listOf(100, { repeatX: 1, vScrollBarSkin: '', selectEnable: true });
  const values: number[] = [];
  let rested = 0;
  list.vScrollBar.changeHandler(list, value => values.push(value));
  list.vScrollBar.on(UIEvent.SCROLL_END, list, () => rested++);
  stage.pointer('down', 50, 90);
  for (const y of [80, 60, 40]) {
    await steps(1);
    stage.pointer('move', 50, y);
  }
  stage.pointer('up', 50, 40);
  expect(values.at(-1)).toBe(50);
  expect(list.selectedIndex).toBe(-1);
  await steps(3);
  expect(list.vScrollBar.value).toBeGreaterThan(60);
  expect(rested).toBe(0);
  await pass(3000);
  expect(rested).toBe(1);
});

it('can be scrolled from a button in a cell, at the displayed scale', () => {
  const list = listOf(100, { repeatX: 1, vScrollBarSkin: '', scaleY: 0.5 });
  const clicks: string[] = [];
  for (const cell of list.cells) {
    cell.on(UIEvent.DOWN, list, (event: PointerEvent2D) => event.stopPropagation());
    cell.on(UIEvent.CLICK, list, () => clicks.push(cell.name));
  }
  stage.pointer('down', 50, 45);
  stage.pointer('move', 50, 25);
  stage.pointer('up', 50, 25);
  expect([list.vScrollBar.value, clicks]).toEqual([40, []]);
});

it('does nothing if the list is removed during a drag', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const list = listOf(100, { repeatX: 1, vScrollBarSkin: '' });
  stage.pointer('down', 50, 90);
  stage.pointer('move', 50, 60);
  list.destroy();
  const before = made;
  stage.pointer('move', 50, 10);
  stage.pointer('up', 50, 10);
  await steps(2);
  expect([made, timer.count, error.mock.calls]).toEqual([before, 0, []]);
  error.mockRestore();
});

it('springs back from beyond its end', async () => {
  const list = listOf(5, { repeatX: 1, vScrollBarSkin: '', elasticEnabled: true });
  stage.pointer('down', 50, 10);
  stage.pointer('move', 50, 90);
  expect(list.vScrollBar.value).toBeLessThan(0);
  stage.pointer('up', 50, 90);
  await pass(1000);
  expect(list.vScrollBar.value).toBe(0);
});

it('a tap selects, and new data shows at the end of the frame', async () => {
  const list = listOf(5, { repeatX: 1, vScrollBarSkin: '', selectEnable: true });
  const chosen: number[] = [];
  list.selectHandler(list, index => chosen.push(index));
  await steps(1);
  for (const y of [60, 60, 10]) {
    stage.pointer('down', 50, y);
    stage.pointer('up', 50, y);
  }
  list.selectedIndex = -1;
  expect(chosen).toEqual([1, 0, -1]);
  list.array = null;
  await steps(1);
  expect(list.children.filter(cell => cell.visible)).toEqual([]);
});

it('scrolls with the wheel until its end, then leaves the wheel to others', () => {
  const list = listOf(3, { repeatX: 1, vScrollBarSkin: '' });
  stage.wheel(10, 10, 30);
  expect(list.vScrollBar.value).toBe(30);
  stage.wheel(10, 10, 100);
  expect(list.vScrollBar.value).toBe(40);
  expect(list.onWheel(10)).toBe(false);
});
