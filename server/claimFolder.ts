import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { open } from 'lmdb';

/** The database's error code for too many readers. */
const READERS_FULL = -30790;

export interface Claim {
  close(): Promise<void>;
}

/**
 * Reserves a folder for this process, until `close` is called or the process ends or crashes. Returns undefined if another
 * process has reserved it. For this the folder gets an empty database that allows one reader, which this process becomes.
 */
export function claimFolder(folder: string): Claim | undefined {
  const path = join(folder, 'running.mdb');
  // A damaged file couldn't be opened. The list of readers is in a file beside it, which is repaired automatically.
  rmSync(path, { force: true });
  const claim = open({ path, maxReaders: 1 });
  try {
    claim.get('');
    return claim;
  } catch (error) {
    void claim.close();
    // In containers the other process can have the same number as this one. The library fails with a TypeError then.
    if ((error as { code?: number }).code === READERS_FULL || error instanceof TypeError) return undefined;
    throw error;
  }
}
