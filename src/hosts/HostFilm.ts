import { report } from '../engine/core/report.ts';
import { sounds } from '../engine/sound/sounds.ts';
import { clock } from '../engine/time/clock.ts';
import { wallTimer } from '../engine/time/timer.ts';
import type { RewardedFilm } from './HostServices.ts';

type FilmEnd = (isWatched: boolean, isShown: boolean) => void;

/** Input is locked until the video starts, so give up after this time. */
const LONGEST_LOAD_MS = 10_000;

/** The host's rewarded video. The game is paused while it plays. */
export class HostFilm {
  private onEnd?: FilmEnd;
  private onLoad?: () => void;

  constructor(private readonly film: RewardedFilm) {
    film.onClose(result => this.end(result?.isEnded ?? true, true));
    film.onError(() => this.end(false, false));
    film.onLoad?.(() => this.onLoad?.());
  }

  play(onEnd: FilmEnd): void {
    this.onEnd = onEnd;
    wallTimer.once(LONGEST_LOAD_MS, this, this.end, [false, false]);
    this.show(onEnd).catch((error: unknown) => {
      report(error, 'The host has no film');
      if (this.onEnd === onEnd) this.end(false, false);
    });
  }

  /**
   * Loads the video before showing it, which some hosts require. If loading takes too long, the player isn't waiting any
   * more and it isn't shown.
   */
  private async show(onEnd: FilmEnd): Promise<void> {
    await new Promise<void>((done, fail) => {
      this.onLoad = done;
      this.film.load()?.then(() => done(), fail);
    });
    if (this.onEnd !== onEnd) return;
    wallTimer.clear(this, this.end);
    this.rest(true);
    await this.film.show();
  }

  private end(isWatched: boolean, isShown: boolean): void {
    const { onEnd } = this;
    if (!onEnd) return;
    this.onEnd = undefined;
    wallTimer.clear(this, this.end);
    this.rest(false);
    onEnd(isWatched, isShown);
  }

  private rest(isResting: boolean): void {
    sounds.rest('film', isResting);
    if (isResting) clock.pause('film');
    else clock.resume('film');
  }
}
