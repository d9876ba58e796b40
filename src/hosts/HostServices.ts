import type { Answers, Runtime } from '../engine/host/mini/Runtime.ts';

/** Services of mini-game hosts, named as in WeChat's typings. Each host only has some of them. */
export interface HostServices extends Runtime {
  login?(option: Answers<LoginResult> & { force?: boolean }): void;
  shareAppMessage?(option: { title: string } & Answers): void;
  vibrateShort?(option?: { type: 'light' }): void;
  vibrateLong?(option?: object): void;
  createRewardedVideoAd?(option: AdOption): RewardedFilm;
  createBannerAd?(option: AdOption & { style: AdPlace }): BannerAd;
  createCustomAd?(option: AdOption & { style: AdPlace }): ShownAd;
  getAccountInfoSync?(): { miniProgram: { version: string } };
  reportEvent?(name: string, data: object): void;
}

/** The result of a log-in. Each host only sets some of these fields. */
export interface LoginResult {
  code?: string;
  anonymousCode?: string;
  data?: { token: string };
}

export interface AdOption {
  adUnitId?: string;
  /** vivo's name for `adUnitId`. */
  posId?: string;
}

/** The position and width in points of the window. The host chooses the height itself. */
export interface AdPlace {
  left: number;
  top: number;
  width?: number;
}

export interface ShownAd {
  show(): Promise<unknown> | void;
  hide(): Promise<unknown> | void;
  onError?(tell: (error: unknown) => void): void;
}

export interface BannerAd extends ShownAd {
  style: AdPlace;
  onResize?(tell: (size: { width: number; height: number }) => void): void;
}

export interface RewardedFilm {
  load(): Promise<unknown> | void;
  show(): Promise<unknown> | void;
  onLoad?(tell: () => void): void;
  onError(tell: (error: unknown) => void): void;
  /** Older hosts pass no result. They can only be closed after the end. */
  onClose(tell: (result?: { isEnded: boolean }) => void): void;
}
