// The functions of mini-game hosts that the game uses, named as in WeChat's typings (minigame-api-typings on npm). Only
// functions that all hosts have are required. `findRuntime.ts` adapts hosts with other names.

/** The callbacks of asynchronous functions. */
export interface Answers<Result = unknown> {
  success?(result: Result): void;
  fail?(error: unknown): void;
}

export interface HostImage {
  src: string;
  readonly width: number;
  readonly height: number;
  onload: (() => void) | null;
  onerror: ((error: unknown) => void) | null;
  crossOrigin?: string;
}

export interface HostTouches {
  readonly changedTouches: readonly { identifier: number; clientX: number; clientY: number }[];
}

export interface RequestOption extends Answers<{ statusCode: number; data: unknown }> {
  url: string;
  method?: string;
  data?: string;
  header?: Record<string, string>;
  timeout?: number;
  /** `text` prevents the host from parsing the reply as JSON. */
  dataType?: string;
  responseType?: 'text' | 'arraybuffer';
}

export interface HostWindow {
  windowWidth: number;
  windowHeight: number;
  pixelRatio: number;
}

export interface HostSystem extends HostWindow {
  brand: string;
  model: string;
  system: string;
  benchmarkLevel?: number;
  screenWidth: number;
  screenHeight: number;
}

export interface HostFiles {
  readFile(option: { filePath: string } & Answers<{ data: ArrayBuffer }>): void;
}

export interface HostSound {
  src: string;
  loop: boolean;
  volume: number;
  playbackRate?: number;
  play(): void;
  pause(): void;
  stop(): void;
  destroy(): void;
  onEnded(tell: () => void): void;
  onError(tell: (error: unknown) => void): void;
}

type Listen<News = void> = (tell: (news: News) => void) => void;

export interface Runtime {
  createCanvas(): HTMLCanvasElement;
  createImage(): HostImage;
  getFileSystemManager(): HostFiles;
  request(option: RequestOption): void;
  getSystemInfoSync(): Partial<HostSystem>;
  onTouchStart: Listen<HostTouches>;
  onTouchMove: Listen<HostTouches>;
  onTouchEnd: Listen<HostTouches>;
  onTouchCancel: Listen<HostTouches>;
  onShow: Listen;
  onHide: Listen;
  createInnerAudioContext(): HostSound;

  // ---- Only on some hosts
  createWebAudioContext?(): AudioContext;
  onAudioInterruptionEnd?: Listen;
  getPerformance?(): { now(): number } | undefined;
  getUserCryptoManager?(): { getRandomValues(option: { length: number } & Answers<{ randomValues: ArrayBuffer }>): void };
  onWindowResize?: Listen;
  getLaunchOptionsSync?(): { scene?: number | string; query?: Record<string, string> } | undefined;
  loadSubpackage?(option: { name: string } & Answers): { onProgressUpdate(tell: (result: { progress: number }) => void): void } | undefined;
  loadFont?(path: string): string | null;
  getStorageSync?(key: string): unknown;
  setStorageSync?(key: string, text: string): void;
  removeStorageSync?(key: string): void;
  getStorageInfoSync?(): { keys: string[] };
  showKeyboard?(option: { defaultValue: string; maxLength: number; multiple: boolean; confirmHold: boolean; confirmType: 'done' }): void;
  hideKeyboard?(option: object): void;
  onKeyboardInput?: Listen<{ value: string }>;
  onKeyboardConfirm?: Listen<{ value: string }>;
  onKeyboardComplete?: Listen<{ value: string }>;
  restartMiniProgram?(option: object): void;
}
