import { readFile, rm, writeFile } from 'node:fs/promises';
import { join, posix } from 'node:path';
import { asDownloaded } from './asDownloaded.ts';

/**
 * Files that are needed together, by the name of the joined file. It's in the folder of its parts, because some hosts download
 * whole folders from another server. Those that compress well end in ".txt", so that servers compress them.
 */
const GROUPS: Readonly<Record<string, RegExp>> = {
  // Needed before any package of a host has been loaded.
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

/** Joins small files in the built folder. Returns where each of them is now. */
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
  return (await asDownloaded({ extension: posix.extname(path), content: await readFile(path) })).content;
}
