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

export function newCanvas(): HTMLCanvasElement {
  return document.createElement('canvas');
}
