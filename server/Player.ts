import type { RootDatabase } from 'lmdb';

export interface StoredModule {
  updatetime: number;
  data: string;
}

export interface Player {
  userid: number;
  modules: Record<string, StoredModule>;
  watchCount: number;
}

export type Players = RootDatabase<Player, string>;

/** The number follows from the account, so that it's the same again as long as nothing of the player is stored. */
export function newPlayer(key: string): Player {
  return { userid: parseInt(key.slice(0, 12), 16), modules: {}, watchCount: 0 };
}
