import { hasKeyboard, vibrate } from '../engine/host/device.ts';
import { globals, onVisibility } from '../engine/host/page.ts';
import { showFilm } from '../engine/host/showFilm.ts';
import { DefaultPlatform, type SystemInfo } from '../shell/platform/DefaultPlatform.ts';
import { PlatformType } from '../shell/platform/PlatformType.ts';

const HOUSE_FILM = 'cg/house.mp4';

/** The platform for a normal web page. Log-in and legal texts are handled by the game itself. */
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

  /** A film from the game's own files takes the place of rewarded videos. */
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

/** Only for web pages: mini-game hosts install their own object, and the Android shell uses the defaults. */
export function offerPagePlatform(): void {
  if (globals['conch'] !== undefined) return;
  globals['platform'] ??= new PagePlatform();
}
