import { random } from '../../engine/core/random.ts';
import { PlatformType } from './PlatformType.ts';

export interface SystemInfo {
  /** "PC" where there is a keyboard. */
  brand: string;
  /** "web" in a normal browser. */
  model: string;
  system: string;
  benchmarkLevel: number;
  screenWidth?: number;
  screenHeight?: number;
  windowWidth?: number;
  windowHeight?: number;
}

export interface LoginAnswer {
  /** 0: success. */
  code: number;
  wxcode?: string | { anonymousCode: string; code: string };
  token?: string;
}

export interface ShareOptions {
  title: string;
  shareTime: number;
  success(isShared?: boolean): void;
  fail(): void;
}

/** The time in milliseconds that a share must take to count. */
export function shareTime(): number {
  return 2000 + 3000 * random.next();
}

/** Everything that differs between hosts. The default values are for a host that offers nothing, as in the Android shell. */
export class DefaultPlatform {
  platType: number = PlatformType.Androidxiaomi;
  /** The game's id at the service that sends the remote switches: a setting of the deployment. */
  BackStageID = '';
  /** Whether to log in through the native shell on the logo screen. */
  isAndroid_Xiaomi = true;

  getSystemInfoSync(): SystemInfo {
    return { brand: 'PC', model: 'web', benchmarkLevel: 100, system: 'web' };
  }

  getLaunchOptionsSync(): { scene?: number } {
    return {};
  }

  launchInfo(): object {
    return {};
  }

  getVersion(): string {
    return '1.0.0';
  }

  login(_callback: (answer: LoginAnswer) => void): void {}

  onShow(_callback: () => void): void {}

  onHide(_callback: () => void): void {}

  setBannerVisible(_isVisible: boolean): void {}

  setCustomAdVisible(_isVisible: boolean, _slot: number): void {}

  loadSubpackage(_name: string, _onProgress?: (percent: number) => void): Promise<void> {
    return Promise.resolve();
  }

  onShare(options: ShareOptions): void {
    options.success(true);
  }

  vibrateShort(): void {}

  vibrateLong(): void {}

  umenTrackEvent(_name: string, _parameters?: object): void {}
}
