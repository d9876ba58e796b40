export interface StoredModule {
  updatetime: number;
  data: string;
}

export interface Player {
  userid: number;
  modules: Record<string, StoredModule>;
  watchCount: number;
}

/** A player without any data. The number is computed from the account, so it stays the same until something is stored. */
export function newPlayer(key: string): Player {
  return { userid: parseInt(key.slice(0, 12), 16), modules: {}, watchCount: 0 };
}

/** A measure to compare two states of the same player: the later one has the higher value, because versions and counts only increase. */
export function ageOf({ modules, watchCount }: Player): number {
  return Object.values(modules).reduce((sum, { updatetime }) => sum + updatetime, watchCount);
}
