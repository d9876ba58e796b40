import { readdir } from 'node:fs/promises';
import { join, relative, sep } from 'node:path';

/** All files of a folder and its folders, named from it, with `/` on every machine. */
export async function filesIn(folder: string): Promise<string[]> {
  const entries = await readdir(folder, { recursive: true, withFileTypes: true });
  return entries.filter(entry => entry.isFile()).map(entry => relative(folder, join(entry.parentPath, entry.name)).replaceAll(sep, '/'));
}
