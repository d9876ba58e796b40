import { runtime } from './findRuntime.ts';
import { GLOBALS } from './globals.ts';

export const globals = GLOBALS;

/** A parameter of the link or QR code that opened the game. */
export function query(name: string): string | null {
  return runtime.getLaunchOptionsSync?.()?.query?.[name] ?? null;
}

export function onVisibility(tell: (isShown: boolean) => void): void {
  runtime.onShow(() => tell(true));
  runtime.onHide(() => tell(false));
}

export function onGesture(tell: () => void): void {
  runtime.onTouchEnd(tell);
  runtime.onAudioInterruptionEnd?.(tell);
}

/** Nothing to do: hosts show a splash of their own until the first frame. */
export function hideSplash(): void {}

export function showConnectionTrouble(_isStuck: boolean): void {}

export function showNoGraphics(_isDark: boolean): void {}

/** Nothing to do: the font is in the package. */
export function loadFonts(): Promise<unknown> {
  return Promise.resolve();
}
