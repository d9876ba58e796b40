import { readFile } from 'node:fs/promises';
import { loader } from '../src/engine/assets/Loader.ts';

/** The list of renamed files. It's empty here, because only a build renames files. */
const NAMES = 'version.json';

/** Pictures that aren't found are on atlases, which Node can't read. They are replaced by a single dot. */
const PICTURE = /\.(png|jpg)$/;
const DOT = Uint8Array.from(atob('iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='), letter => letter.charCodeAt(0));

/** Lets the game read its resources from the folders that the server would serve. */
loader.source = async url => {
  if (url === NAMES) return new TextEncoder().encode('{}').buffer;
  try {
    const bytes = await readFile(new URL(url.startsWith('texts/') ? `../${url}` : `../public/${url}`, import.meta.url));
    return new Uint8Array(bytes).buffer;
  } catch {
    return PICTURE.test(url) ? DOT.slice().buffer : 'missing';
  }
};
