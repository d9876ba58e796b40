import { existsSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import type { Plugin } from 'vite';

const DOORS = resolve('src/engine/host');

/** Replaces modules by those of the same name for mini-game hosts, where there are any. */
export function hostModules(): Plugin {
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
