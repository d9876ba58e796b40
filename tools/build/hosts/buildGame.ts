import { mkdir, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { build } from 'vite';
import { checks, target, transform } from '../olderBrowsers.ts';
import { asSmallPicture } from '../asDownloaded.ts';
import { stampFolder } from '../stampFolder.ts';
import { LICENSES, writeLicenses } from '../writeLicenses.ts';
import { fontFile } from './fontFile.ts';
import { hostModules } from './hostModules.ts';

export const SCRIPT = 'game.js';
const PLAIN = new Set([SCRIPT, 'version.json', LICENSES]);

export interface BuiltGame {
  folder: string;
  /** The new name of each file, by the name that the game uses. */
  names: Record<string, string>;
}

/** Builds the script for all hosts, with all files that it may load. */
export async function buildGame(folder: string, entry = 'src/startMiniGame.ts'): Promise<BuiltGame> {
  await build({
    configFile: false,
    logLevel: 'warn',
    plugins: [hostModules(), writeLicenses()],
    build: {
      target,
      outDir: folder,
      emptyOutDir: true,
      lib: { entry, formats: ['iife'], name: 'game', fileName: () => SCRIPT },
      // The developers' overlay needs the names of classes to say what figures do.
      rolldownOptions: { checks, transform, output: { keepNames: true } },
    },
  });
  await rm(join(folder, 'appSounds'), { recursive: true });
  // Only JSON of scenes is joined: hosts play sounds and decode pictures by their address, and read other JSON in their packages.
  const names = await stampFolder(folder, { isPlain: file => PLAIN.has(file), isJoined: file => /^scene\/.*\.json$/.test(file), squeeze: asSmallPicture });
  await mkdir(join(folder, 'font'));
  await writeFile(join(folder, 'font/letters.ttf'), await fontFile());
  return { folder, names };
}
