import type { LoginAnswer } from '../shell/platform/DefaultPlatform.ts';
import { PlatformType } from '../shell/platform/PlatformType.ts';
import type { LoginResult } from './HostServices.ts';
import { MiniPlatform } from './MiniPlatform.ts';

export class OppoPlatform extends MiniPlatform {
  override platType: number = PlatformType.Oppo;

  protected override credential({ data }: LoginResult): Omit<LoginAnswer, 'code'> {
    return { wxcode: data?.token };
  }
}
