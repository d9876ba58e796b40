import { open, type RootDatabase } from 'lmdb';

/** Players' records as text, by the players' keys. */
export type PlayerDatabase = RootDatabase<string, string>;

export const openDatabase = (path: string): PlayerDatabase => open<string, string>({ path, encoding: 'string', overlappingSync: false });
