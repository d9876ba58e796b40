import { readFile, rm, writeFile } from 'node:fs/promises';
import { join, posix } from 'node:path';
import { asTravelling } from './asTravelling.ts';

/**
 * Files that are needed together, by the file in which they travel. Each lies in the folder of its parts, for some hosts
 * fetch whole folders from elsewhere. What packing makes smaller is a ".txt" to servers.
 */
const GROUPS: Readonly<Record<string, RegExp>> = {
  // Asked for before any package of a host has come.
  'atlases.txt': /^(fileconfig\.json|res\/atlas\/[^/]+\.atlas)$/,
  'cfg/tables.txt': /^cfg\/\w[^/]*\.json$/,
  'scene/Conventional/records.txt': /^scene\/Conventional\/(?!\w+_probes)[^/]+\.json$/,
  'scene/Conventional/effects.txt': /^scene\/Conventional\/(fx_|lens_|i_\d|footprint|hidepoint)[^/]*\.(png|glb)$/,
  'soundsP1/sounds.bin': /^soundsP1\/[^/]+\.mp3$/,
  'soundsP2/sounds.bin': /^soundsP2\/[^/]+\.mp3$/,
};

export interface Part {
  file: string;
  from: number;
  length: number;
}

/** Puts small files together in the built folder. Says where each of them is now. */
export async function joinFiles(folder: string, files: readonly string[]): Promise<Map<string, Part>> {
  const parts = new Map<string, Part>();
  for (const [file, pattern] of Object.entries(GROUPS)) {
    const names = files.filter(name => pattern.test(name)).sort();
    if (names.length === 0) continue;
    const contents = await Promise.all(names.map(name => contentOf(join(folder, name))));
    let from = 0;
    names.forEach((name, i) => {
      const { length } = contents[i]!;
      parts.set(name, { file, from, length });
      from += length;
    });
    await writeFile(join(folder, file), Buffer.concat(contents));
    await Promise.all(names.map(name => rm(join(folder, name))));
  }
  return parts;
}

async function contentOf(path: string): Promise<Buffer> {
  return (await asTravelling({ extension: posix.extname(path), content: await readFile(path) })).content;
}
