import { readFile } from 'node:fs/promises';
import { loader } from '../src/engine/assets/Loader.ts';

/** Without a browser the game reads its resources from the folder that the page is served from. */
loader.source = async url => {
  try {
    const bytes = await readFile(new URL(`../public/${url}`, import.meta.url));
    return new Uint8Array(bytes).buffer;
  } catch {
    return 'missing';
  }
};
