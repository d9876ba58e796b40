/** An upload of a profile whose modules arrive in several requests, because some hosts send everything in the URL. */
export interface Save {
  id: string;
  /** The number of its modules. */
  size: number;
  /** The newest version of the profile that the device knew. */
  after: number;
}

export interface SentModule {
  module: string;
  data: string;
}

/** The most characters of all uploads that wait for further modules. Usually a player's upload waits for less than a second. */
const MOST_CHARACTERS = 50_000_000;
/** What an upload and each of its modules count at least. They need memory even if they're empty. */
const LEAST_CHARACTERS = 200;
/** How many more characters than necessary are forgotten at once. Each search for the oldest upload first passes all deleted ones, so it mustn't happen often. */
const SPARE_CHARACTERS = 1_000_000;

/** Collects the modules of each upload, so that a profile is stored as a whole or not at all. */
export class UnfinishedSaves {
  private readonly waiting = new Map<string, readonly SentModule[]>();
  private characters = 0;

  /** Adds modules to a player's upload. Returns all of its modules if it's complete now. */
  add(player: string, { id, size }: Save, storages: readonly SentModule[]): readonly SentModule[] | undefined {
    const key = `${player} ${id}`;
    const all = [...this.take(key), ...storages];
    if (all.length >= size) return all;
    this.waiting.set(key, all);
    this.characters += lengthOf(all);
    // Modules that were lost on the way never complete their upload.
    if (this.characters > MOST_CHARACTERS) this.forgetOldest();
    return undefined;
  }

  private forgetOldest(): void {
    // Needs a new iterator each time. One that is kept in a field also keeps all former uploads in memory.
    for (const key of this.waiting.keys()) {
      this.take(key);
      if (this.characters <= MOST_CHARACTERS - SPARE_CHARACTERS) return;
    }
  }

  private take(key: string): readonly SentModule[] {
    const found = this.waiting.get(key);
    if (!found) return [];
    this.waiting.delete(key);
    this.characters -= lengthOf(found);
    return found;
  }
}

const lengthOf = (modules: readonly SentModule[]): number => modules.reduce((sum, { data }) => sum + LEAST_CHARACTERS + data.length, LEAST_CHARACTERS);

export function isSave(value: unknown): value is Save {
  const { id, size, after } = (value ?? {}) as Record<string, unknown>;
  return typeof id === 'string' && id.length <= 40 && typeof size === 'number' && typeof after === 'number';
}
