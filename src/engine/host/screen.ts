/** The page's canvas, and others to draw on aside. */

/** How finely the display draws: its pixels for one point of the page. */
export function pixelRatio(): number {
  return window.devicePixelRatio;
}

/** The space that the canvas may fill, in points. */
export function shownSize(canvas: HTMLCanvasElement): { width: number; height: number } {
  const { clientWidth, clientHeight } = canvas.parentElement ?? document.documentElement;
  return { width: clientWidth, height: clientHeight };
}

/** Runs before the display's next picture, with the moment in which that was due. */
export function onNextFrame(run: (due: number) => void): void {
  requestAnimationFrame(run);
}

export function newCanvas(): HTMLCanvasElement {
  return document.createElement('canvas');
}
