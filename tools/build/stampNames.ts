import { createHash } from 'node:crypto';
import { readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { join, posix, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { asTravelling } from './asTravelling.ts';
import { joinFiles } from './joinFiles.ts';

const MANIFEST = 'version.json';
/** The page itself is asked for by its plain name, and what the bundler made already wears a stamp. */
const PLAIN = /^(index\.html|version\.json|assets\/)/;

/**
 * Puts a stamp of each file's content into its name and writes the list of new names, so that browsers keep files for
 * ever and still get every change. Pictures and models get smaller on the way, and small files travel together: the game asks for
 * them by their old names.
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
      const entries = await readdir(folder, { recursive: true, withFileTypes: true });
      const files = entries.filter(entry => entry.isFile()).map(entry => posix.join(entry.parentPath.slice(folder.length + 1).replaceAll('\\', '/'), entry.name));
      const names: Record<string, string> = {};
      const parts = await joinFiles(folder, files);
      const joined = new Set([...parts.values()].map(({ file }) => file));
      const stamped = [...files.filter(each => !PLAIN.test(each) && !parts.has(each)), ...joined].sort();
      // Pictures take a moment each, on a processor of their own.
      const newNames = await Promise.all(stamped.map(file => stamp(folder, file)));
      stamped.forEach((file, i) => (names[file] = newNames[i]!));
      for (const [part, { file, from, length }] of parts) names[part] = `${names[file]}#${from}+${length}`;
      await writeFile(join(folder, MANIFEST), JSON.stringify(names));
      const page = join(folder, 'index.html');
      const splash = 'loading/kaipin.png';
      const html = await readFile(page, 'utf8');
      await writeFile(page, html.replace(splash, names[splash] ?? splash));
    },
  };
}

async function stamp(folder: string, file: string): Promise<string> {
  const old = posix.extname(file);
  const { extension, content } = await asTravelling({ extension: old, content: await readFile(join(folder, file)) });
  const hash = createHash('sha256').update(content).digest('hex').slice(0, 8);
  const stamped = `${file.slice(0, file.length - old.length)}-${hash}${extension}`;
  await rm(join(folder, file));
  await writeFile(join(folder, stamped), content);
  return stamped;
}
