import type { LoginAnswer } from '../shell/platform/DefaultPlatform.ts';
import { PlatformType } from '../shell/platform/PlatformType.ts';
import { MiniPlatform } from './MiniPlatform.ts';

export class XiaomiPlatform extends MiniPlatform {
  override platType: number = PlatformType.Xiaomi;

  /** Xiaomi has no log-in. */
  protected override credential(): Omit<LoginAnswer, 'code'> {
    return {};
  }
}
