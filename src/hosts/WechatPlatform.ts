import { clock } from '../engine/time/clock.ts';
import type { LoginAnswer, ShareOptions } from '../shell/platform/DefaultPlatform.ts';
import { PlatformType } from '../shell/platform/PlatformType.ts';
import type { LoginResult } from './HostServices.ts';
import { MiniPlatform } from './MiniPlatform.ts';

export class WechatPlatform extends MiniPlatform {
  override platType: number = PlatformType.Wechat;
  private readonly sharing: ((now: number) => void)[] = [];

  override getLaunchOptionsSync(): { scene?: number } {
    const scene = this.host.getLaunchOptionsSync?.()?.scene;
    return typeof scene === 'number' ? { scene } : {};
  }

  override getVersion(): string {
    return this.host.getAccountInfoSync?.().miniProgram.version ?? '';
  }

  /**
   * WeChat doesn't say whether the player has really shared something. It counts as shared if the player was away long
   * enough.
   */
  override onShare({ title, shareTime, success, fail }: ShareOptions): void {
    const left = clock.now();
    if (this.sharing.length === 0) this.host.onShow(() => this.sharing.splice(0).forEach(end => end(clock.now())));
    this.sharing.push(now => (now - left >= shareTime ? success(true) : fail()));
    this.host.shareAppMessage?.({ title });
  }

  override umenTrackEvent(name: string, parameters: object = {}): void {
    this.host.reportEvent?.(name, parameters);
  }

  protected override credential({ code }: LoginResult): Omit<LoginAnswer, 'code'> {
    return { wxcode: code };
  }
}
