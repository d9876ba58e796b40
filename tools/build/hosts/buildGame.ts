import { mkdir, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { build } from 'vite';
import { asSmallPicture } from '../asTravelling.ts';
import { stampFolder } from '../stampFolder.ts';
import { LICENSES, tellLicenses } from '../tellLicenses.ts';
import { fontFile } from './fontFile.ts';
import { hostDoors } from './hostDoors.ts';

export const SCRIPT = 'game.js';
const PLAIN = new Set([SCRIPT, 'version.json', LICENSES]);

/** What every device with WebGL 2 understands. */
const TARGET = ['safari15', 'chrome84'];

export interface BuiltGame {
  folder: string;
  /** What each file is called now, by the name under which the game asks for it. */
  names: Record<string, string>;
}

/** Builds the script that runs in every host, and lays all files that it may ask for beside it. */
export async function buildGame(folder: string, entry = 'src/startMiniGame.ts'): Promise<BuiltGame> {
  await build({
    configFile: false,
    logLevel: 'warn',
    plugins: [hostDoors(), tellLicenses()],
    build: {
      target: TARGET,
      outDir: folder,
      emptyOutDir: true,
      lib: { entry, formats: ['iife'], name: 'game', fileName: () => SCRIPT },
      // The developers' overlay tells what figures do by their classes.
      rolldownOptions: { output: { keepNames: true } },
    },
  });
  await rm(join(folder, 'appSounds'), { recursive: true });
  // Hosts play and decode files by their address, and read JSON in their packages: what else the game reads may travel inside another file.
  const names = await stampFolder(folder, { isPlain: file => PLAIN.has(file), isJoined: file => /^scene\/.*\.json$/.test(file), squeeze: asSmallPicture });
  await mkdir(join(folder, 'font'));
  await writeFile(join(folder, 'font/letters.ttf'), await fontFile());
  return { folder, names };
}
