import { readdirSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import type { Plugin } from 'vite';

/** The file with the licenses of all packages, which must be part of every copy. */
export const LICENSES = 'licenses.txt';

/**
 * Packages that aren't among the bundled modules: the font is in files of our own, and the models' decoder comes with
 * another package.
 */
const HIDDEN = ['node_modules/@fontsource/noto-serif-sc', 'node_modules/meshoptimizer'];
const PACKAGE = /^.*node_modules\/(?:@[^/]+\/)?[^/]+/;

/** Writes the licenses of all packages in the game to a file beside it. */
export function writeLicenses(): Plugin {
  return {
    name: 'tell-licenses',
    apply: 'build',
    generateBundle(_options, bundle) {
      const modules = Object.values(bundle).flatMap(each => (each.type === 'chunk' ? each.moduleIds : []));
      const packages = new Set([...HIDDEN, ...modules.flatMap(id => PACKAGE.exec(id.replaceAll('\\', '/')) ?? [])].map(folder => resolve(folder)));
      this.emitFile({ type: 'asset', fileName: LICENSES, source: [...packages].map(licenseOf).sort().join('\n\n') });
    },
  };
}

function licenseOf(folder: string): string {
  const { name, version } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8')) as { name: string; version: string };
  const file = readdirSync(folder).find(each => /^licen[cs]e/i.test(each));
  if (!file) throw new Error(`${folder} has no license file.`);
  return `${name} ${version}\n\n${readFileSync(join(folder, file), 'utf8').trim()}\n`;
}
