import type { LoginAnswer } from '../shell/platform/DefaultPlatform.ts';
import { PlatformType } from '../shell/platform/PlatformType.ts';
import type { LoginResult } from './HostServices.ts';
import { MiniPlatform } from './MiniPlatform.ts';

/** The scene number for a start from the desktop. Each app puts two digits of its own before it. */
const DESKTOP = /1020$/;
/** WeChat's scene number for a start from the desktop. The game only knows this one. */
const FROM_DESKTOP = 1023;

export class BytedancePlatform extends MiniPlatform {
  override platType: number = PlatformType.Toutiao;

  override getLaunchOptionsSync(): { scene?: number } {
    const scene = String(this.host.getLaunchOptionsSync?.()?.scene ?? '');
    return DESKTOP.test(scene) ? { scene: FROM_DESKTOP } : {};
  }

  /** Players who aren't logged in to the host only have an anonymous code. */
  protected override credential({ code = '', anonymousCode = '' }: LoginResult): Omit<LoginAnswer, 'code'> {
    return { wxcode: { code, anonymousCode } };
  }
}
