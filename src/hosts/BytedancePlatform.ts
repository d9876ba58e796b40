import type { LoginAnswer } from '../shell/platform/DefaultPlatform.ts';
import { PlatformType } from '../shell/platform/PlatformType.ts';
import type { LoginResult } from './HostServices.ts';
import { MiniPlatform } from './MiniPlatform.ts';

/** The place behind an app's own two digits. */
const DESKTOP = /1020$/;
/** The game knows it by WeChat's number. */
const FROM_DESKTOP = 1023;

export class BytedancePlatform extends MiniPlatform {
  override platType: number = PlatformType.Toutiao;

  override getLaunchOptionsSync(): { scene?: number } {
    const scene = String(this.host.getLaunchOptionsSync?.()?.scene ?? '');
    return DESKTOP.test(scene) ? { scene: FROM_DESKTOP } : {};
  }

  /** Who isn't logged in to the host has only the second of the two. */
  protected override credential({ code = '', anonymousCode = '' }: LoginResult): Omit<LoginAnswer, 'code'> {
    return { wxcode: { code, anonymousCode } };
  }
}
