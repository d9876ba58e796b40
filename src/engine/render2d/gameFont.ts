import sheetUrl from './gameFont.css?url';

export const FONT_FAMILY = '"Noto Serif SC", serif';
const FACE = '700 20px "Noto Serif SC"';

/** Letters that can be drawn: their slice of the font is here, or will never come. */
const ready = new Set<string>();
let slicesKnown: Promise<void> | undefined;

/** Which letter is in which slice. The page doesn't wait for this list to show its first picture. */
function knowSlices(): Promise<void> {
  return (slicesKnown ??= new Promise(resolve => {
    const link = Object.assign(document.createElement('link'), { rel: 'stylesheet', href: sheetUrl });
    link.onload = link.onerror = () => resolve();
    document.head.append(link);
  }));
}

/**
 * The font comes in slices of some hundred letters each. Tells whether all that the text needs are here; if not, they
 * are fetched, and `arrived` is called after that.
 */
export function isFontReady(text: string, arrived: () => void): boolean {
  let missing = '';
  for (const letter of text) if (!ready.has(letter)) missing += letter;
  if (!missing) return true;
  const letters = new Set(missing);
  void knowSlices()
    .then(() => document.fonts.load(FACE, [...letters].join('')))
    // Without its slice a letter is drawn in whatever serif font there is.
    .catch(() => undefined)
    .then(() => {
      for (const letter of letters) ready.add(letter);
      arrived();
    });
  return false;
}
