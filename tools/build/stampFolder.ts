import { createHash } from 'node:crypto';
import { cp, readFile, rm, writeFile } from 'node:fs/promises';
import { join, posix } from 'node:path';
import { asDownloaded, type File } from './asDownloaded.ts';
import { filesIn } from './filesIn.ts';
import { joinFiles } from './joinFiles.ts';

interface Wish {
  /** Whether the file keeps its name. */
  isPlain(file: string): boolean;
  /** Whether the file may be joined with others. */
  isJoined?(file: string): boolean;
  /** Makes a file smaller that isn't joined with others. */
  squeeze?(file: File): Promise<File>;
}

/**
 * Adds a hash of each file's content to its name. Pictures and models are made smaller, and small files are joined.
 * Returns the new names by the old ones.
 */
export async function stampFolder(folder: string, { isPlain, isJoined = () => true, squeeze = asDownloaded }: Wish): Promise<Record<string, string>> {
  // The texts come from the game's server, but are also needed when it doesn't answer.
  await cp('texts', join(folder, 'texts'), { recursive: true });
  const files = await filesIn(folder);
  const names: Record<string, string> = {};
  const parts = await joinFiles(folder, files.filter(isJoined));
  const joined = new Set([...parts.values()].map(({ file }) => file));
  const stamped = [...files.filter(each => !isPlain(each) && !parts.has(each)), ...joined].sort();
  // In parallel, because each picture takes a moment.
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
