import { beforeEach, expect, it } from 'vitest';
import { inputLock } from '../core/inputLock.ts';
import { Box } from '../ui/Box.ts';
import { HitArea } from '../ui/HitArea.ts';
import type { Node2D } from '../ui/Node2D.ts';
import { UIEvent, type PointerEvent2D } from '../ui/UIEvent.ts';
import { stage } from './stage.ts';

let heard: string[];

beforeEach(() => {
  stage.reset();
  inputLock.reset();
  heard = [];
});

function box(name: string, props: Partial<Box> = {}, parent: Node2D = stage): Box {
  return parent.addChild(Object.assign(new Box(), { name, width: 100, height: 100 }, props));
}

function listen(node: Node2D, ...types: string[]): void {
  for (const type of types) node.on(type, heard, () => heard.push(`${node.name} ${type}`));
}

function tap(x: number, y: number, id = 0): void {
  stage.pointer('down', x, y, id);
  stage.pointer('up', x, y, id);
}

it('fits any window, and is rotated in tall ones', () => {
  stage.setDisplay(1000, 500);
  expect([stage.width, stage.height, stage.displayWidth / stage.displayHeight]).toEqual([1500, 750, 2]);
  stage.setDisplay(500, 1000);
  expect([stage.width, stage.height, stage.displayWidth / stage.displayHeight]).toEqual([1500, 750, 2]);
  // In a tall window the stage is rotated: its upper left corner is the window's upper right one.
  expect(stage.fromDisplay(500, 0)).toEqual({ x: 0, y: 0 });
  expect(stage.fromDisplay(0, 1000)).toEqual({ x: 1500, y: 750 });
});

it('a press and release on a node is one click, which bubbles to the stage unless it is stopped', () => {
  const panel = box('panel', { width: 300 });
  const button = box('button', {}, panel);
  listen(button, UIEvent.DOWN, UIEvent.UP, UIEvent.CLICK);
  listen(panel, UIEvent.CLICK);
  listen(stage, UIEvent.CLICK);
  tap(50, 50);
  expect(heard).toEqual(['button down', 'button up', 'button click', 'panel click', 'stage click']);

  heard.length = 0;
  button.once(UIEvent.CLICK, button, (event: PointerEvent2D) => event.stopPropagation());
  tap(50, 50);
  expect(heard).toEqual(['button down', 'button up', 'button click']);
});

it('releasing outside the node ends the press without a click', () => {
  const first = box('first');
  const second = box('second', { x: 200 });
  listen(first, UIEvent.OUT, UIEvent.CLICK);
  listen(second, UIEvent.UP, UIEvent.CLICK);
  stage.pointer('down', 50, 50);
  stage.pointer('up', 250, 50);
  expect(heard).toEqual(['second up', 'first out']);
});

it('a drag continues below other nodes, and ends outside the box', () => {
  const ground = box('ground', { width: 400 });
  const button = box('button', { x: 150 });
  listen(ground, UIEvent.OUT);
  listen(button, UIEvent.DOWN);
  stage.pointer('down', 50, 50);
  stage.pointer('move', 200, 50);
  expect(heard).toEqual([]);
  stage.pointer('move', 450, 50);
  expect(heard).toEqual(['ground out']);
});

it.each<[string, string | undefined, (top: Box, below: Box) => void]>([
  ['the topmost node', 'top', () => {}],
  ['not a hidden node', 'below', top => void (top.visible = false)],
  ['a transparent node', 'top', top => void (top.alpha = 0)],
  ['not an inactive node', 'below', top => void (top.active = false)],
  ['not a disabled node', 'below', top => void (top.disabled = true)],
  ['not a node with mouseEnabled off', 'below', top => void (top.mouseEnabled = false)],
  ['children of a node with mouseThrough, but not the node itself', 'below', top => void (top.mouseThrough = true)],
  ['the node with the highest zOrder', 'below', (_top, below) => void (below.zOrder = 1)],
  ['not through a hole in the hit area', 'below', top => void (top.hitArea = new HitArea([{ x: 0, y: 0, width: 100, height: 100 }], [{ x: 40, y: 40, width: 20, height: 20 }]))],
])('receives the press: %s', (_case, expected, change) => {
  const below = box('below');
  const top = box('top');
  listen(below, UIEvent.DOWN);
  listen(top, UIEvent.DOWN);
  change(top, below);
  tap(50, 50);
  expect(heard).toEqual([`${expected} down`]);
});

it('a node without listeners lets the press through', () => {
  listen(box('below'), UIEvent.DOWN);
  listen(box('top'), UIEvent.RESIZE);
  tap(50, 50);
  expect(heard).toEqual(['below down']);
});

it('a locked stage sends no events except the release of a pressed node', () => {
  const button = box('button');
  listen(button, UIEvent.DOWN, UIEvent.UP, UIEvent.CLICK, UIEvent.OUT);
  stage.pointer('down', 50, 50);
  inputLock.lock(heard);
  stage.pointer('move', 60, 50);
  stage.pointer('up', 50, 50);
  tap(50, 50);
  expect(heard).toEqual(['button down', 'button out']);
  inputLock.unlock(heard);
  tap(50, 50);
  expect(heard.slice(2)).toEqual(['button down', 'button up', 'button click']);
});

it('a finger that leaves the canvas counts as released', () => {
  const button = box('button');
  listen(button, UIEvent.OUT, UIEvent.CLICK);
  stage.pointer('down', 50, 50, 1);
  stage.pointer('leave', 0, 50, 1);
  tap(50, 50, 2);
  // A lifted finger also counts as leaving.
  stage.pointer('leave', 50, 50, 2);
  expect(heard).toEqual(['button out', 'button click']);
});

it('a second finger only counts if multi-touch is enabled', () => {
  const left = box('left');
  const right = box('right', { x: 200 });
  listen(left, UIEvent.CLICK);
  listen(right, UIEvent.CLICK);
  const both = () => {
    stage.pointer('down', 50, 50, 1);
    tap(250, 50, 2);
    stage.pointer('up', 50, 50, 1);
  };
  both();
  expect(heard).toEqual(['left click']);
  stage.multiTouch = true;
  both();
  expect(heard).toEqual(['left click', 'right click', 'left click']);
});
