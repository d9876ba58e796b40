import { hasKeyboard, vibrate } from '../engine/host/device.ts';
import { globals, onVisibility } from '../engine/host/page.ts';
import { showFilm } from '../engine/host/showFilm.ts';
import { DefaultPlatform, type SystemInfo } from '../shell/platform/DefaultPlatform.ts';
import { PlatformType } from '../shell/platform/PlatformType.ts';

const HOUSE_FILM = 'cg/house.mp4';

/** A plain web page as a host: it logs in by itself, and shows the legal texts inside the game. */
export class PagePlatform extends DefaultPlatform {
  override platType: number = PlatformType.None;

  override getSystemInfoSync(): SystemInfo {
    return { brand: hasKeyboard() ? 'PC' : 'web', model: 'web', system: 'web', benchmarkLevel: 100 };
  }

  override onShow(callback: () => void): void {
    onVisibility(isShown => isShown && callback());
  }

  override onHide(callback: () => void): void {
    onVisibility(isShown => !isShown && callback());
  }

  /** Rewarded videos are a film of our own. */
  playVideo(done: (isWatched: boolean, isShown: boolean) => void): void {
    void showFilm(HOUSE_FILM).then(end => done(end === 'watched', end !== 'failed'));
  }

  override vibrateShort(): void {
    vibrate(15);
  }

  override vibrateLong(): void {
    vibrate(400);
  }
}

/** Mini-game hosts bring an object of their own, and the Android shell is what the default stands for. */
export function offerPagePlatform(): void {
  if (globals['conch'] !== undefined) return;
  globals['platform'] ??= new PagePlatform();
}
