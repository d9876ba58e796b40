import type { Answers, Runtime } from '../engine/host/mini/Runtime.ts';

/** What mini-game hosts do beside running the game, named as in WeChat's typings. Each has some of it. */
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

/** Each host fills in its own part. */
export interface LoginResult {
  code?: string;
  anonymousCode?: string;
  data?: { token: string };
}

export interface AdOption {
  adUnitId?: string;
  /** vivo's word for it. */
  posId?: string;
}

/** In points of the window; the host finds the height. */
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
  /** Older hosts close without a word, and then only at the end. */
  onClose(tell: (result?: { isEnded: boolean }) => void): void;
}
