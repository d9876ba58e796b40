import letters from '../render2d/font/gameLetters.css?inline';
import rareUrl from '../render2d/font/rareLetters.css?url';

export const FONT_FAMILY: string = '"Noto Serif SC", "Rare Letters", serif';
const FACE = '700 20px "Noto Serif SC"';
/**
 * A font of its own for rare letters. If both had the same name, the browser would load large slices for letters that the
 * game's own part already has.
 */
const RARE_FACE = '700 20px "Rare Letters"';

/** All digits are loaded together. Otherwise a running number would flicker with each new digit. */
const DIGITS = '0123456789';

/** Letters that can be drawn, because their part of the font has been loaded or isn't available. Line breaks need no font. */
const ready = new Set('\n');
const sheets = new Map<string, Promise<void>>();

/** Adds the style sheet with the game's own letters. It's part of the script, because every page needs it. */
const addGameLetters = () => document.head.querySelector('#letters') ?? document.head.append(Object.assign(document.createElement('style'), { id: 'letters', textContent: letters }));

/** Loads a style sheet once. It's a separate file, so that the page's first picture doesn't have to wait for it. */
function addSheet(url: string): Promise<void> {
  let sheet = sheets.get(url);
  if (!sheet) {
    sheet = new Promise(resolve => {
      const link = Object.assign(document.createElement('link'), { rel: 'stylesheet', href: url });
      link.onload = link.onerror = () => resolve();
      document.head.append(link);
    });
    sheets.set(url, sheet);
  }
  return sheet;
}

/** Marks all letters of a loaded part of the font as available. */
function welcome({ unicodeRange }: FontFace): void {
  for (const [, first = '', last = first] of unicodeRange.matchAll(/U\+([\da-f]+)(?:-([\da-f]+))?/gi)) {
    for (let code = parseInt(first, 16); code <= parseInt(last, 16); code++) ready.add(String.fromCodePoint(code));
  }
}

/** Loads missing letters. Those of the game's own texts are in one file; all others, which players may type, are in many small ones. */
async function fetchLetters(wanted: readonly string[]): Promise<void> {
  addGameLetters();
  const faces = await Promise.all(wanted.map(letter => document.fonts.load(FACE, letter)));
  const rare = wanted.filter((_, i) => faces[i]!.length === 0);
  new Set(faces.flat()).forEach(welcome);
  if (rare.length === 0) return;
  await addSheet(rareUrl);
  await document.fonts.load(RARE_FACE, rare.join(''));
}

/** Whether all letters of a text can be drawn. If not, they're loaded, and `arrived` is called afterwards. */
export function isFontReady(text: string, arrived: () => void): boolean {
  const missing = [...new Set(text)].filter(letter => !ready.has(letter));
  if (missing.length === 0) return true;
  if (missing.some(letter => DIGITS.includes(letter))) missing.push(...DIGITS);
  void fetchLetters(missing)
    // If that fails, the browser uses another serif font for these letters.
    .catch(() => undefined)
    .then(() => {
      for (const letter of missing) ready.add(letter);
      arrived();
    });
  return false;
}
