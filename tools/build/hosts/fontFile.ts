import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import subsetFont from 'subset-font';
import { cached } from '../cached.ts';

const LETTERS = 'src/engine/render2d/font/gameLetters.css';
const TEXTS = 'texts';
const FONT = '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-700-normal.woff2';

/** All letters of the game's own texts and of the operator's in one TrueType file: hosts read no other kind. */
export async function fontFile(): Promise<Buffer> {
  const letters = await allLetters();
  return cached('ttf', Buffer.from(letters), async () => {
    const whole = await readFile(fileURLToPath(import.meta.resolve(FONT)));
    return subsetFont(whole, letters, { targetFormat: 'sfnt' });
  });
}

async function allLetters(): Promise<string> {
  const own = Array.from((await readFile(LETTERS, 'utf8')).matchAll(/U\+([\da-f]+)/gi), ([, code]) => String.fromCodePoint(parseInt(code!, 16)));
  const texts = await Promise.all((await readdir(TEXTS)).map(name => readFile(join(TEXTS, name), 'utf8')));
  return [...new Set([...own, ...texts.join('')])].sort().join('');
}
