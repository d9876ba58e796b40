import { readFile } from 'node:fs/promises';
import { loader } from '../src/engine/assets/Loader.ts';

/** Only a build renames files; here the list of new names is as empty as the developers' server has it. */
const NAMES = 'version.json';

/** Small pictures lie on atlases, which only a page opens. Here they're all one dot. */
const PICTURE = /\.(png|jpg)$/;
const DOT = Uint8Array.from(atob('iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='), letter => letter.charCodeAt(0));

/** Without a browser the game reads its resources from the folder that the page is served from. */
loader.source = async url => {
  if (url === NAMES) return new TextEncoder().encode('{}').buffer;
  try {
    const bytes = await readFile(new URL(url.startsWith('texts/') ? `../${url}` : `../public/${url}`, import.meta.url));
    return new Uint8Array(bytes).buffer;
  } catch {
    return PICTURE.test(url) ? DOT.slice().buffer : 'missing';
  }
};
