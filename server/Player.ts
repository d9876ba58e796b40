export interface StoredModule {
  updatetime: number;
  data: string;
}

export interface Player {
  userid: number;
  modules: Record<string, StoredModule>;
  watchCount: number;
}

/** The number follows from the account, so that it's the same again as long as nothing of the player is stored. */
export function newPlayer(key: string): Player {
  return { userid: parseInt(key.slice(0, 12), 16), modules: {}, watchCount: 0 };
}

/** Of two states of a player the one with the higher age is the later: whatever changes in him only rises. */
export function ageOf({ modules, watchCount }: Player): number {
  return Object.values(modules).reduce((sum, { updatetime }) => sum + updatetime, watchCount);
}
