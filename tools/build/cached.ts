import { createHash, randomUUID } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

const FOLDER = 'node_modules/.cache/quillmarsh';

/** Caches what was made of a content, because packing takes long and files seldom change. */
export async function cached(kind: string, content: Buffer, make: () => Promise<Buffer>): Promise<Buffer> {
  const file = join(FOLDER, `${kind}-${createHash('sha256').update(content).digest('hex').slice(0, 24)}`);
  const known = await readFile(file).catch(() => undefined);
  if (known) return known;
  const made = await make();
  await mkdir(FOLDER, { recursive: true });
  // Written under another name first, because other builds may read or write the same file now.
  const unfinished = `${file}.${randomUUID()}`;
  await writeFile(unfinished, made);
  await rename(unfinished, file);
  return made;
}
