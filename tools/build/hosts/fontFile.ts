import { readFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import subsetFont from 'subset-font';
import { cached } from '../cached.ts';

const LETTERS = 'src/engine/render2d/font/gameLetters.css';
const FONT = '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-700-normal.woff2';

/** All letters of the game's own texts in one TrueType file: hosts read no other kind. */
export async function fontFile(): Promise<Buffer> {
  const list = await readFile(LETTERS);
  return cached('ttf', list, async () => {
    const letters = Array.from(list.toString().matchAll(/U\+([\da-f]+)/gi), ([, code]) => String.fromCodePoint(parseInt(code!, 16))).join('');
    const whole = await readFile(fileURLToPath(import.meta.resolve(FONT)));
    return subsetFont(whole, letters, { targetFormat: 'sfnt' });
  });
}
