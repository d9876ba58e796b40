import { beforeEach, describe, expect, it, vi } from 'vitest';
import { stage } from '../../engine/stage/stage.ts';
import { freshEngine, pass, steps } from '../../engine/testing.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { Box } from '../../engine/ui/Box.ts';
import { Label } from '../../engine/ui/Label.ts';
import { GameUtils } from '../GameUtils.ts';
import { addClick } from './clicks.ts';
import { showDeveloperCorner } from './developerCorner.ts';
import { initPageAni, pageMask, playDarkPageAni } from './pageMask.ts';
import { fittingScale } from './StageSize.ts';
import { hideTips, showTips, showTipsDown } from './tips.ts';
import { TweenTo } from './TweenTo.ts';
import { initDarkCutPageAni, playPageAni } from './wipes.ts';

beforeEach(() => freshEngine());

const shown = (node: Node2D): Node2D[] => node.children.filter(each => each.visible);

it.each([[1920, 1080, 1], [844, 390, 1], [800, 600, 1000 / 1334]])('on a display of %i × %i, screens are scaled to %f', (width, height, scale) => {
  stage.setDisplay(width, height);
  expect(fittingScale()).toBeCloseTo(scale, 5);
});

it('fades to black and back; a replaced fade never resolves', async () => {
  initPageAni();
  const mask = pageMask()!;
  const ends: string[] = [];
  void playDarkPageAni(false, { ms: 1000 }).then(() => ends.push('out'));
  expect([mask.visible, mask.alpha]).toEqual([true, 1]);
  void playDarkPageAni(true).then(() => ends.push('in'));
  expect(mask.alpha).toBe(0);
  await pass(420);
  expect([ends, mask.alpha]).toEqual([['in'], 1]);
  void playDarkPageAni(false).then(() => ends.push('out'));
  await pass(420);
  expect([ends, mask.visible]).toEqual([['in', 'out'], false]);
});

it('shows at most three messages at the same time', async () => {
  for (const text of ['a', 'b', 'c', 'd']) showTips(text);
  const box = stage.children.find(each => each.width === 800)!;
  expect(shown(box)).toHaveLength(3);
  await pass(2050);
  expect(shown(box)).toHaveLength(0);
  showTips('e');
  expect(shown(box)).toHaveLength(1);
});

it('hidden messages make room for three new ones, which stay for the full time', async () => {
  for (const text of ['a', 'b', 'c']) showTips(text);
  await pass(900);
  hideTips();
  for (const text of ['d', 'e', 'f']) showTips(text);
  const box = stage.children.find(each => each.width === 800)!;
  await pass(1500);
  expect(shown(box)).toHaveLength(3);
  await pass(600);
  expect(shown(box)).toHaveLength(0);
});

it('a newer message hides the one below it as long as it is shown', async () => {
  const readable = () => shown(stage.children[0]!).flatMap(shown).filter(part => part instanceof Label).map(({ text }) => text);
  showTips('long', 3000);
  showTips('short');
  expect(readable()).toEqual(['short']);
  await pass(2050);
  expect(readable()).toEqual(['long']);
});

it('lower messages are always 150 points below the others', async () => {
  showTips('up');
  showTipsDown('down');
  const middles = () => stage.children.map(box => shown(box)[0]!.localToGlobal({ x: 375, y: 47 }).y);
  expect(middles()).toEqual([355, 505]);
  await pass(300);
  expect(middles()).toEqual([355, 505]);
});

describe('binding taps does not move a node', () => {
  const place = (node: Node2D, props: Partial<Node2D>) => Object.assign(node, { x: 100, y: 80, ...props });

  it.each<[string, Partial<Node2D>]>([
    ['', {}],
    ['mirrored', { scaleX: -1 }],
    ['with a point of its own', { pivotX: 30, pivotY: 20 }],
    ['with anchors', { anchorX: 0, anchorY: 1 }],
  ])('%s', (_case, props) => {
    const button = place(new Box(), { width: 200, height: 100, ...props });
    const before = button.getBounds();
    addClick(button, () => {}, button);
    expect(button.getBounds()).toEqual(before);
  });

  it('also if its picture is loaded later, or during an animation', async () => {
    const button = place(new Box(), {});
    GameUtils.showDialog(button, 1);
    addClick(button, () => {}, button);
    await pass(100);
    button.size(200, 100);
    await pass(500);
    expect(button.getBounds()).toEqual({ x: 100, y: 80, width: 200, height: 100 });
  });
});

it.each([
  ['width', 100, 90, 1, 89],
  ['alpha', 0, 1, 0.5, 1],
] as const)('changes %s in steps, and reports the end one step later', async (property, from, to, step, end) => {
  const node = new Box();
  node[property] = from;
  const done = vi.fn();
  TweenTo(node, to, done, 1, property, step);
  await steps(Math.round(Math.abs(end - from) / step));
  expect(node[property]).toBe(end);
  expect(done).not.toHaveBeenCalled();
  await steps(1);
  expect(done).toHaveBeenCalledOnce();
});

it('reports running tweens only to developers', async () => {
  const before = stage.numChildren;
  showDeveloperCorner(false, false);
  expect(stage.numChildren).toBe(before);
  showDeveloperCorner(true, false);
  await pass(1020);
  expect((stage.children.at(-1) as Label).text).toMatch(/^fps 60\ntimers \d+\n/);
});

it('covers and uncovers the screen with a wipe', async () => {
  initDarkCutPageAni();
  const ends: string[] = [];
  void playPageAni(true).then(() => ends.push('covered'));
  await pass(700);
  void playPageAni(false).then(() => ends.push('open'));
  await pass(700);
  expect(ends).toEqual(['covered', 'open']);
});
