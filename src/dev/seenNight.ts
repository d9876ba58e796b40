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
import { toldHints } from './toldHints.ts';

/** What is new has settled by then. */
const SETTLED_MS = 400;
/** A picture comes at least so often. */
const OFTEN_MS = 2000;
const SHOWN_FRAMES = 3;
/** Less than this isn't felt, in points of the window. */
const STILL = 2;

export interface DisplayTouch {
  news: PointerNews;
  x: number;
  y: number;
  id: number;
}

/**
 * A new player's first night for fingers from outside the page: where they go next, and when there is something to see.
 * Meanwhile it runs as fast as it can.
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

  /** Plays until a finger moves, or there is something to see, or he's home. */
  async goOn(): Promise<{ touches: DisplayTouch[]; toSee: string | undefined; isOver: boolean }> {
    for (;;) {
      await this.step(false);
      const isOver = UIMgr.findUI(UIConfig.IndexView) !== null;
      if (!isOver) this.player!.act();
      const toSee = this.toSee();
      if (this.touches.length > 0 || toSee !== undefined || isOver) return { touches: this.touches.splice(0), toSee, isOver };
    }
  }

  /** The display has the latest picture. */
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
    const seen = [...toldHints(match), ...match.night.shots, ...(gamePuzzleView.visible ? ['crystal'] : []), ...(imgTips.visible ? ['tip'] : [])].join('-');
    if (seen !== this.seen) this.lookAt = Math.min(this.lookAt, now + SETTLED_MS);
    this.seen = seen;
    if (now < this.lookAt) return undefined;
    this.lookAt = now + OFTEN_MS;
    return `${((now - this.start) / 1000).toFixed(1)}s-${seen}`;
  }
}

export const seenNight = new SeenNight();
export type { SeenNight };
