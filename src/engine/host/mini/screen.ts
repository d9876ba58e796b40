import { runtime } from './findRuntime.ts';
import type { HostWindow } from './Runtime.ts';

/** The window's size in landscape orientation. Some hosts first report the size in portrait, and no change after rotating the screen. */
function measure(): HostWindow {
  const { windowWidth = 667, windowHeight = 375, pixelRatio = 1 } = runtime.getSystemInfoSync();
  return { windowWidth: Math.max(windowWidth, windowHeight), windowHeight: Math.min(windowWidth, windowHeight), pixelRatio };
}

let shown = measure();
runtime.onWindowResize?.(() => (shown = measure()));

export function pixelRatio(): number {
  return shown.pixelRatio;
}

export function shownSize(_canvas: HTMLCanvasElement): { width: number; height: number } {
  return { width: shown.windowWidth, height: shown.windowHeight };
}

/** Uses the game's own clock, because the timestamps of hosts may have another start. */
export function onNextFrame(run: (due: number) => void): void {
  requestAnimationFrame(() => run(performance.now()));
}

export function newCanvas(): HTMLCanvasElement {
  return runtime.createCanvas();
}
