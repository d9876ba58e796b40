import { existsSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import type { Plugin } from 'vite';

const DOORS = resolve('src/engine/host');

/** Puts the file for mini-game hosts in place of the page's, wherever there is one of the same name. */
export function hostDoors(): Plugin {
  return {
    name: 'host-doors',
    enforce: 'pre',
    resolveId(source, importer) {
      if (!importer || !source.startsWith('.')) return null;
      const file = resolve(dirname(importer), source);
      const other = join(DOORS, 'mini', file.slice(DOORS.length + 1));
      return dirname(file) === DOORS && existsSync(other) ? other : null;
    },
  };
}
