import { readFile, writeFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { stampFolder } from './stampFolder.ts';

const MANIFEST = 'version.json';
/** The page itself is asked for by its plain name, licenses are to be found, and what the bundler made already wears a stamp. */
const PLAIN = /^(index\.html|version\.json|licenses\.txt|assets\/)/;

/**
 * Gives files new names with each change of their content, and writes the list of them, so that browsers keep files for
 * ever and still get every change. The game asks for them by their old names.
 */
export function stampNames(): Plugin {
  let folder = '';
  return {
    name: 'stamp-names',
    // A server for developers closes its bundle too, and mustn't touch what was built before.
    configResolved: config => void (folder = config.command === 'build' ? resolve(config.root, config.build.outDir) : ''),
    // Built files only wear stamps; while developing, the list is empty.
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
