import { open, type RootDatabase } from 'lmdb';

/** Sealed records by the players' keys. */
export type PlayerDatabase = RootDatabase<string, string>;

export const openDatabase = (path: string): PlayerDatabase => open<string, string>({ path, encoding: 'string', overlappingSync: false });
