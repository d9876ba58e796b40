import { createHash } from 'node:crypto';
import { cp, readFile, rm, writeFile } from 'node:fs/promises';
import { join, posix } from 'node:path';
import { asTravelling, type File } from './asTravelling.ts';
import { filesIn } from './filesIn.ts';
import { joinFiles } from './joinFiles.ts';

interface Wish {
  /** Keeps its name. */
  isPlain(file: string): boolean;
  /** May travel inside another file. */
  isJoined?(file: string): boolean;
  /** How files that travel alone are made smaller. */
  squeeze?(file: File): Promise<File>;
}

/**
 * Puts a stamp of each file's content into its name. Pictures and models get smaller on the way, and small files travel together.
 * Returns the new names by the old ones.
 */
export async function stampFolder(folder: string, { isPlain, isJoined = () => true, squeeze = asTravelling }: Wish): Promise<Record<string, string>> {
  // Where the game's own server doesn't answer, its texts are needed all the same.
  await cp('texts', join(folder, 'texts'), { recursive: true });
  const files = await filesIn(folder);
  const names: Record<string, string> = {};
  const parts = await joinFiles(folder, files.filter(isJoined));
  const joined = new Set([...parts.values()].map(({ file }) => file));
  const stamped = [...files.filter(each => !isPlain(each) && !parts.has(each)), ...joined].sort();
  // Pictures take a moment each, on a processor of their own.
  const newNames = await Promise.all(stamped.map(file => stamp(folder, file, squeeze)));
  stamped.forEach((file, i) => (names[file] = newNames[i]!));
  for (const [part, { file, from, length }] of parts) names[part] = `${names[file]}#${from}+${length}`;
  return names;
}

async function stamp(folder: string, file: string, squeeze: (file: File) => Promise<File>): Promise<string> {
  const old = posix.extname(file);
  const { extension, content } = await squeeze({ extension: old, content: await readFile(join(folder, file)) });
  const hash = createHash('sha256').update(content).digest('hex').slice(0, 8);
  const stamped = `${file.slice(0, file.length - old.length)}-${hash}${extension}`;
  await rm(join(folder, file));
  await writeFile(join(folder, stamped), content);
  return stamped;
}
