import { inputLock } from '../engine/core/inputLock.ts';
import { engine } from '../engine/Engine.ts';
import { stage } from '../engine/stage/stage.ts';
import { clock } from '../engine/time/clock.ts';
import { Node2D } from '../engine/ui/Node2D.ts';
import { CatcherPattern } from '../match/CatcherPattern.ts';
import { NormalPattern } from '../match/NormalPattern.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { pageMask } from '../shell/pages/pageMask.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { playFor, playUntil } from './playMatch.ts';
import { remains } from './remains.ts';

/** How long the match runs without drawing, before `SEEN_FRAMES` are drawn. */
const UNSEEN_MS = 10_000;
const SEEN_FRAMES = 3;
const HIDERS = [100202, 100302, 100402, 100502];
const HUNTERS = [200302];

/**
 * Helps tools that play by touch from outside the page: tells them where to tap, and what hasn't been cleaned up. An AI
 * plays the matches, faster than in real time.
 */
export const rounds = {
  /** The class name of the top screen. */
  get screen(): string | undefined {
    return UIMgr.topUI()?.$uiConfig?.class.replace(/^.*\//, '');
  },

  /** Game time, which stops while the game is paused. */
  get time(): number {
    return clock.currTimer;
  },

  /** The centre of a part of the top screen, or of a part of a part, in the window's coordinates. Undefined while it can't be pressed. */
  find(name: string): { x: number; y: number } | undefined {
    const node = name.split('.').reduce<unknown>((whole, part) => (whole as Record<string, unknown> | undefined)?.[part], UIMgr.topUI());
    if (!(node instanceof Node2D) || pageMask()?.visible || inputLock.isLocked) return undefined;
    for (let each: Node2D | null = node; each; each = each.parent) if (!each.visible) return undefined;
    if (!(node.width > 0)) return undefined;
    const middle = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
    return stage.toDisplay(middle.x, middle.y);
  },

  /** What blocks all touches now. */
  get obstacles(): string[] {
    const obstacles = { 'The page is black.': pageMask()?.visible, 'Taps are locked.': inputLock.isLocked, 'The game is held.': engine.isHeld };
    return Object.entries(obstacles).flatMap(([what, isThere]) => (isThere ? what : []));
  },

  /** Lets an AI play the player's matches. The opponents are always the same few, so that later matches load nothing new. */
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

  remains,
};

export type Rounds = typeof rounds;
