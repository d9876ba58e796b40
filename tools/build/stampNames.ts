import { readFile, writeFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { stampFolder } from './stampFolder.ts';

const MANIFEST = 'version.json';
/** Files that keep their names: the page, its list of names, the licenses, and what the bundler has already given a hash. */
const PLAIN = /^(index\.html|version\.json|licenses\.txt|assets\/)/;

/**
 * Adds a hash to the names of all files, and writes a list of the new names. So browsers can cache files for ever and still get
 * every change. The game's code uses the old names.
 */
export function stampNames(): Plugin {
  let folder = '';
  return {
    name: 'stamp-names',
    // Only for builds: the development server also calls `closeBundle`, and mustn't change what was built before.
    configResolved: config => void (folder = config.command === 'build' ? resolve(config.root, config.build.outDir) : ''),
    // In development files keep their names, so the list is empty.
    configureServer: server => void server.middlewares.use(`/${MANIFEST}`, (_request, response) => void response.end('{}')),
    async closeBundle() {
      if (!folder) return;
      const names = await stampFolder(folder, { isPlain: file => PLAIN.test(file) });
      await writeFile(join(folder, MANIFEST), JSON.stringify(names));
      const page = join(folder, 'index.html');
      const splash = 'loading/kaipin.png';
      const html = await readFile(page, 'utf8');
      await writeFile(page, html.replace(splash, names[splash] ?? splash));
    },
  };
}
