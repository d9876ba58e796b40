import type { LoginAnswer } from '../shell/platform/DefaultPlatform.ts';
import { PlatformType } from '../shell/platform/PlatformType.ts';
import { MiniPlatform } from './MiniPlatform.ts';

export class XiaomiPlatform extends MiniPlatform {
  override platType: number = PlatformType.Xiaomi;

  /** Nobody logs in there. */
  protected override credential(): Omit<LoginAnswer, 'code'> {
    return {};
  }
}
