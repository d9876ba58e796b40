
/** Physical pixels per point of the page. */
export function pixelRatio(): number {
  return window.devicePixelRatio;
}

/** The available size for the canvas, in points. */
export function shownSize(canvas: HTMLCanvasElement): { width: number; height: number } {
  const { clientWidth, clientHeight } = canvas.parentElement ?? document.documentElement;
  return { width: clientWidth, height: clientHeight };
}

/** Calls back before the next frame, with the time at which the frame is due. */
export function onNextFrame(run: (due: number) => void): void {
  requestAnimationFrame(run);
}

export function newCanvas(): HTMLCanvasElement {
  return document.createElement('canvas');
}
