import { beforeAll, describe, expect, it, vi } from 'vitest';
import { pictures } from '../engine/assets/pictures.ts';
import { hitNode } from '../engine/stage/hitNode.ts';
import { stage } from '../engine/stage/stage.ts';
import { steps } from '../engine/testing.ts';
import { Image } from '../engine/ui/Image.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import type { Point } from '../engine/ui/Point.ts';
import type { GuideSelectRoleView } from '../script/novice/GuideSelectRoleView.ts';
import type { UIBaseView } from '../shell/UIBaseView.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { openGame, until } from '../testing.ts';
import { isPainted } from './painted.ts';
import { places as economy } from './places/economy.ts';
import { places as home } from './places/home.ts';
import { places as start } from './places/start.ts';

// Some places write into the page's root element.
vi.hoisted(() => vi.stubGlobal('document', { documentElement: { dataset: {} } }));

/** A phone with the browser's address bar and without it, a tablet, a square window, and a very wide one. */
const WINDOWS = [[667, 331], [667, 375], [1024, 768], [800, 800], [844, 340]] as const;
/** Buttons that can't be pressed because a popup covers them. */
const COVERED: Record<string, readonly string[]> = { notes: ['btn_enter', 'btn_ageTip'] };
const SPOTS = [0.05, 0.3, 0.5, 0.7, 0.95];
const FEW = 0.1;
/** Enough frames for the opening animations. */
const SETTLED = 60;

beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  await openGame();
  await pictures.enableAtlases('fileconfig.json');
  UIMgr.openUI(UIConfig.LoadingView);
});

async function openFirstChoice(): Promise<GuideSelectRoleView> {
  UIMgr.closeUI(UIConfig.GuideSelectRoleView);
  const screen = UIMgr.openUI(UIConfig.GuideSelectRoleView)!;
  await until(() => screen.contentView.visible);
  return screen;
}

const { notes, age, consent, privacy, account, desktop } = start;
const screens = Object.entries({ notes, age, consent, privacy, account, desktop, firstChoice: () => openFirstChoice().then(screen => screen.onSelSkin(1)), ...home, ...economy });

/** Opens a screen and returns it when its pictures have been loaded. */
async function opened(open: () => unknown): Promise<UIBaseView> {
  let isOpen = false;
  void Promise.resolve(open()).then(() => (isOpen = true));
  await until(() => isOpen && isPainted());
  return UIMgr.topUI()!;
}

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

const namesIn = (screen: UIBaseView) => new Map(Object.entries(screen).map(([name, part]) => [part as unknown, name]));

/** The middle of each button on the stage, by the button's name. */
function middles(screen: UIBaseView): Map<string | undefined, Point> {
  const names = namesIn(screen);
  return new Map(buttonsIn(screen).map(button => [names.get(button), button.localToGlobal({ x: button.width / 2, y: button.height / 2 })]));
}

it('in a square window, a new player can choose each of the four characters', async () => {
  stage.setDisplay(800, 800);
  const { rb1, rb2, rb3, rb4 } = await openFirstChoice();
  const lost = [rb1, rb2, rb3, rb4].map(lostShare);
  UIMgr.closeUI(UIConfig.GuideSelectRoleView);
  expect(lost).toEqual([0, 0, 0, 0]);
});

describe.each(screens)('%s', (place, open) => {
  it('buttons can be pressed everywhere, also after the window was resized', async () => {
    stage.setDisplay(...WINDOWS[0]);
    const screen = await opened(open!);
    const names = namesIn(screen);
    for (const [width, height] of WINDOWS) {
      stage.setDisplay(width, height);
      await steps(2);
      const broken = buttonsIn(screen).filter(button => lostShare(button) > FEW);
      expect(broken.map(button => names.get(button) ?? `part of ${names.get(button.parent)}`), `${width} × ${height} pixels`).toEqual(COVERED[place] ?? []);
    }
  });

  it('after the window was resized, buttons are where a newly opened screen has them', async () => {
    stage.setDisplay(...WINDOWS[0]);
    const screen = await opened(open!);
    stage.setDisplay(1024, 768);
    await steps(SETTLED);
    const resized = middles(screen);
    const fresh = await opened(open!);
    await steps(SETTLED);
    const isElsewhere = ([name, { x, y }]: [string | undefined, Point]) => {
      const before = name && resized.get(name);
      return before && Math.hypot(before.x - x, before.y - y) > 1;
    };
    expect([...middles(fresh)].filter(isElsewhere)).toEqual([]);
  });
});
