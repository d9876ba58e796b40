import { beforeAll, expect, it, vi } from 'vitest';
import { pictures } from '../engine/assets/pictures.ts';
import { hitNode } from '../engine/stage/hitNode.ts';
import { stage } from '../engine/stage/stage.ts';
import { steps } from '../engine/testing.ts';
import { Image } from '../engine/ui/Image.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { openGame, until } from '../testing.ts';
import { places as economy } from './places/economy.ts';
import { places as home } from './places/home.ts';
import { places as start } from './places/start.ts';

// Some places write into the page's root element.
vi.hoisted(() => vi.stubGlobal('document', { documentElement: { dataset: {} } }));

/** A phone with the browser's address bar and without it, a tablet, and a square window. */
const WINDOWS = [[667, 331], [667, 375], [1024, 768], [800, 800]] as const;
const { notes, age, consent, privacy, account, desktop } = start;
const SPOTS = [0.05, 0.3, 0.5, 0.7, 0.95];
const FEW = 0.1;

beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  await openGame();
  await pictures.enableAtlases('fileconfig.json');
  UIMgr.openUI(UIConfig.LoadingView);
});

function buttonsIn(node: Node2D): Node2D[] {
  if (!node.visible || !node.mouseEnabled) return [];
  const isButton = node.listenerCount > 0 && [node, ...node.children].some(part => part instanceof Image);
  return [...(isButton ? [node] : []), ...node.children.flatMap(buttonsIn)];
}

function withParents(node: Node2D | null): Node2D[] {
  return node ? [node, ...withParents(node.parent)] : [];
}

/** The share of a button that can't be pressed. Parts that are scrolled out of view don't count. */
function lostShare(button: Node2D): number {
  const view = withParents(button).find(({ clipsChildren }) => clipsChildren) ?? button;
  const points = SPOTS.flatMap(x => SPOTS.map(y => button.localToGlobal({ x: x * button.width, y: y * button.height }))).filter(({ x, y }) => view.hitTestPoint(x, y));
  // Neighbours of the same size may overlap where their pictures are transparent.
  const isTwin = ({ parent, width, height }: Node2D) => parent === button.parent && width === button.width && height === button.height;
  const lost = points.filter(point => !stage.holds(point.x, point.y) || !withParents(hitNode(stage, point)).some(isTwin));
  return lost.length / Math.max(1, points.length);
}

it.each(Object.entries({ notes, age, consent, privacy, account, desktop, ...home, ...economy }))('%s: buttons can be pressed everywhere, also after the window was resized', async (_place, open) => {
  stage.setDisplay(...WINDOWS[0]);
  let isOpen = false;
  void Promise.resolve(open!()).then(() => (isOpen = true));
  await until(() => isOpen);
  const top = UIMgr.topUI()!;
  const names = new Map(Object.entries(top).map(([name, part]) => [part as unknown, name]));
  for (const [width, height] of WINDOWS) {
    stage.setDisplay(width, height);
    await steps(2);
    // A button that is lost as a whole is covered by a popup.
    const broken = buttonsIn(top).filter(button => lostShare(button) > FEW && lostShare(button) < 1);
    expect(broken.map(button => names.get(button) ?? `part of ${names.get(button.parent)}`), `${width} × ${height} pixels`).toEqual([]);
  }
});
