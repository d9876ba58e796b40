import { engine } from '../engine/Engine.ts';
import type { PointerNews } from '../engine/stage/Pointers.ts';
import { stage } from '../engine/stage/stage.ts';
import { breathe } from '../engine/time/breathe.ts';
import { clock } from '../engine/time/clock.ts';
import { FRAME_MS } from '../engine/time/frames.ts';
import { GameManager } from '../match/GameManager.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { NightPlayer } from './NightPlayer.ts';
import { visibleHints } from './visibleHints.ts';

/** How long a change needs before it's worth a picture. */
const SETTLED_MS = 400;
/** The longest time between two pictures. */
const OFTEN_MS = 2000;
const SHOWN_FRAMES = 3;
/** Smaller movements of a finger are left out, in the window's points. */
const STILL = 2;

export interface DisplayTouch {
  news: PointerNews;
  x: number;
  y: number;
  id: number;
}

/**
 * Plays the tutorial for tools that touch the screen from outside the page: returns the next touches, and says when a
 * screenshot is due. In between it runs as fast as possible.
 */
class SeenNight {
  private player?: NightPlayer;
  private touches: DisplayTouch[] = [];
  private readonly places = new Map<number, DisplayTouch>();
  private seen = '';
  private start = 0;
  private lookAt = 0;

  begin(): void {
    engine.isHeld = true;
    this.start = this.lookAt = clock.currTimer;
    this.player = new NightPlayer(GameManager.instance, 0, (news, x, y, id) => this.note({ news, ...stage.toDisplay(x, y), id }));
  }

  /** Plays until a finger moves, a screenshot is due, or the player is back home. */
  async goOn(): Promise<{ touches: DisplayTouch[]; toSee: string | undefined; isOver: boolean }> {
    for (;;) {
      await this.step(false);
      const isOver = UIMgr.findUI(UIConfig.IndexView) !== null;
      if (!isOver) this.player!.act();
      const toSee = this.toSee();
      if (this.touches.length > 0 || toSee !== undefined || isOver) return { touches: this.touches.splice(0), toSee, isOver };
    }
  }

  /** Draws some frames, so that the display has the latest picture. */
  async draw(): Promise<void> {
    for (let i = 0; i < SHOWN_FRAMES; i++) await this.step(true);
  }

  end(): void {
    engine.isHeld = false;
  }

  private async step(isDrawn: boolean): Promise<void> {
    engine.step(FRAME_MS, isDrawn);
    await breathe();
  }

  private note(touch: DisplayTouch): void {
    const last = this.places.get(touch.id);
    if (touch.news === 'move' && last && Math.hypot(touch.x - last.x, touch.y - last.y) < STILL) return;
    this.places.set(touch.id, touch);
    this.touches.push(touch);
  }

  private toSee(): string | undefined {
    const now = clock.currTimer;
    const match = GameManager.instance;
    const { gamePuzzleView, imgTips } = match.gameViewMgr.view;
    const seen = [...visibleHints(match), ...match.night.shots, ...(gamePuzzleView.visible ? ['crystal'] : []), ...(imgTips.visible ? ['tip'] : [])].join('-');
    if (seen !== this.seen) this.lookAt = Math.min(this.lookAt, now + SETTLED_MS);
    this.seen = seen;
    if (now < this.lookAt) return undefined;
    this.lookAt = now + OFTEN_MS;
    return `${((now - this.start) / 1000).toFixed(1)}s-${seen}`;
  }
}

export const seenNight = new SeenNight();
export type { SeenNight };
