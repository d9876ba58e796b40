import { report } from '../engine/core/report.ts';
import { sounds } from '../engine/sound/sounds.ts';
import { clock } from '../engine/time/clock.ts';
import { wallTimer } from '../engine/time/timer.ts';
import type { RewardedFilm } from './HostServices.ts';

type FilmEnd = (isWatched: boolean, isShown: boolean) => void;

/** Somebody waits before a locked screen: better no film than one that never comes. */
const LONGEST_LOAD_MS = 10_000;

/** The host's rewarded film. The game stands still behind it. */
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

  /** Every host lets a film be loaded before it's shown, and some want it. Nobody waits any more for one that took too long. */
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
