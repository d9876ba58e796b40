export interface StoredModule {
  updatetime: number;
  data: string;
}

export interface Player {
  /** The number that the game shows. Undefined until something is stored. From then on it stays, even if the server's keys change. */
  userid?: number;
  modules: Record<string, StoredModule>;
  watchCount: number;
}

export const newPlayer = (): Player => ({ modules: {}, watchCount: 0 });

/** A measure to compare two states of the same player: the later one has the higher value, because versions and counts only increase. */
export function ageOf({ modules, watchCount }: Player): number {
  return Object.values(modules).reduce((sum, { updatetime }) => sum + updatetime, watchCount);
}
