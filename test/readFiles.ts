import { readFile } from 'node:fs/promises';
import { loader } from '../src/engine/assets/Loader.ts';

/** Only a build renames files; here the list of new names is as empty as the developers' server has it. */
const NAMES = 'version.json';

/** Without a browser the game reads its resources from the folder that the page is served from. */
loader.source = async url => {
  if (url === NAMES) return new TextEncoder().encode('{}').buffer;
  try {
    const bytes = await readFile(new URL(`../public/${url}`, import.meta.url));
    return new Uint8Array(bytes).buffer;
  } catch {
    return 'missing';
  }
};
