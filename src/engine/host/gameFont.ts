import letters from '../render2d/font/gameLetters.css?inline';
import rareUrl from '../render2d/font/rareLetters.css?url';

export const FONT_FAMILY: string = '"Noto Serif SC", "Rare Letters", serif';
const FACE = '700 20px "Noto Serif SC"';
/** A family of its own: whoever asks for one of the game's letters would get the slice that has it too. */
const RARE_FACE = '700 20px "Rare Letters"';

/** They come together: a running number must not blink with each new one. */
const DIGITS = '0123456789';

/** Letters that can be drawn: their part of the font is here, or will never come. A new line has none. */
const ready = new Set('\n');
const sheets = new Map<string, Promise<void>>();

/** Every page needs these, and nobody waits for a file of their own. */
const addGameLetters = () => document.head.querySelector('#letters') ?? document.head.append(Object.assign(document.createElement('style'), { id: 'letters', textContent: letters }));

/** The page doesn't wait for this list to show its first picture. */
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

/** A part of the game's own letters brings them all: the next text that has them is there at once. */
function welcome({ unicodeRange }: FontFace): void {
  for (const [, first = '', last = first] of unicodeRange.matchAll(/U\+([\da-f]+)(?:-([\da-f]+))?/gi)) {
    for (let code = parseInt(first, 16); code <= parseInt(last, 16); code++) ready.add(String.fromCodePoint(code));
  }
}

/** The letters of the game's own texts lie together; all others come in slices, for what players type. */
async function fetchLetters(wanted: readonly string[]): Promise<void> {
  addGameLetters();
  const faces = await Promise.all(wanted.map(letter => document.fonts.load(FACE, letter)));
  const rare = wanted.filter((_, i) => faces[i]!.length === 0);
  new Set(faces.flat()).forEach(welcome);
  if (rare.length === 0) return;
  await addSheet(rareUrl);
  await document.fonts.load(RARE_FACE, rare.join(''));
}

/** Tells whether all that the text needs is here; if not, it is fetched, and `arrived` is called after that. */
export function isFontReady(text: string, arrived: () => void): boolean {
  const missing = [...new Set(text)].filter(letter => !ready.has(letter));
  if (missing.length === 0) return true;
  if (missing.some(letter => DIGITS.includes(letter))) missing.push(...DIGITS);
  void fetchLetters(missing)
    // Without its part of the font a letter is drawn in whatever serif font there is.
    .catch(() => undefined)
    .then(() => {
      for (const letter of missing) ready.add(letter);
      arrived();
    });
  return false;
}
