import { inputLock } from '../engine/core/inputLock.ts';
import { loader } from '../engine/assets/Loader.ts';
import { pictures } from '../engine/assets/pictures.ts';
import { engine } from '../engine/Engine.ts';
import { stage } from '../engine/stage/stage.ts';
import { clock } from '../engine/time/clock.ts';
import { timer, wallTimer } from '../engine/time/timer.ts';
import { tween } from '../engine/time/tween.ts';
import { Node2D } from '../engine/ui/Node2D.ts';
import { CatcherPattern } from '../match/CatcherPattern.ts';
import { NormalPattern } from '../match/NormalPattern.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { pageMask } from '../shell/pages/pageMask.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { playFor, playUntil } from './playMatch.ts';

/** A stretch of the match that nobody sees, before some frames that are drawn. */
const UNSEEN_MS = 10_000;
const SEEN_FRAMES = 3;
const HIDERS = [100202, 100302, 100402, 100502];
const HUNTERS = [200302];

/** For whoever plays with a finger from outside the page: where to tap, and what is left behind. The match itself is played fast, by an AI. */
export const rounds = {
  /** The screen on top, by its class. */
  get screen(): string | undefined {
    return UIMgr.topUI()?.$uiConfig?.class.replace(/^.*\//, '');
  },

  /** Stands still while the game is paused. */
  get time(): number {
    return clock.currTimer;
  },

  /** A part of the screen on top, or a part of a part, in the window's points; nothing while it can't be pressed. */
  find(name: string): { x: number; y: number } | undefined {
    const node = name.split('.').reduce<unknown>((whole, part) => (whole as Record<string, unknown> | undefined)?.[part], UIMgr.topUI());
    if (!(node instanceof Node2D) || pageMask()?.visible || inputLock.isLocked) return undefined;
    for (let each: Node2D | null = node; each; each = each.parent) if (!each.visible) return undefined;
    if (!(node.width > 0)) return undefined;
    const middle = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
    return stage.toDisplay(middle.x, middle.y);
  },

  /** What keeps a finger from everything. */
  get obstacles(): string[] {
    const obstacles = { 'The page is black.': pageMask()?.visible, 'Taps are locked.': inputLock.isLocked, 'The game is held.': engine.isHeld };
    return Object.entries(obstacles).flatMap(([what, isThere]) => (isThere ? what : []));
  },

  /** An AI plays the player's matches. He always meets the same few: what one match loads, the next has already. */
  takeSeat(): void {
    NormalPattern.instance.seatLevel = 1;
    CatcherPattern.instance.isSeatTaken = true;
    Object.assign(ConfigMgr.instance.getAiManagementCfgById(1)!, { skinRoleID: HIDERS, skinBossID: HUNTERS });
  },

  /** Plays the running match to its end, up to the story that follows. */
  async playOut(): Promise<void> {
    while (!UIMgr.findUI(UIConfig.CGView)) {
      await playUntil(() => UIMgr.findUI(UIConfig.CGView) !== null, UNSEEN_MS);
      for (let i = 0; i < SEEN_FRAMES; i++) engine.step(16);
    }
    await playFor(0);
  },

  /** All that could be forgotten. */
  remains(): Record<string, number> {
    return {
      nodes: countNodes(stage),
      timers: timer.count + wallTimer.count,
      tweens: tween.count,
      listeners: EventMgr.instance.listenerCount + stage.listenerCount,
      pictures: pictures.userCount,
      files: loader.count,
    };
  },
};

export type Rounds = typeof rounds;

function countNodes(node: Node2D): number {
  return node.children.reduce((sum, child) => sum + countNodes(child), 1);
}
