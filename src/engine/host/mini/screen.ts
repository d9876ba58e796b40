import { runtime } from './findRuntime.ts';
import type { HostWindow } from './Runtime.ts';

/** Packages ask for a screen that lies on its side. Some hosts tell an upright one's size until they have turned it, and then say nothing. */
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

/** Hosts promise no moment with a frame, and what some give counts from another beginning than the game's clock. */
export function onNextFrame(run: (due: number) => void): void {
  requestAnimationFrame(() => run(performance.now()));
}

export function newCanvas(): HTMLCanvasElement {
  return runtime.createCanvas();
}
