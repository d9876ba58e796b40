import type { LoginAnswer } from '../shell/platform/DefaultPlatform.ts';
import { PlatformType } from '../shell/platform/PlatformType.ts';
import type { AdOption, LoginResult } from './HostServices.ts';
import { MiniPlatform } from './MiniPlatform.ts';

export class VivoPlatform extends MiniPlatform {
  override platType: number = PlatformType.Vivo;

  override vibrateShort(): void {
    this.host.vibrateShort?.();
  }

  override vibrateLong(): void {
    this.host.vibrateLong?.();
  }

  protected override credential({ data }: LoginResult): Omit<LoginAnswer, 'code'> {
    return { token: data?.token };
  }

  protected override nameAd(posId: string): AdOption {
    return { posId };
  }
}
