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

/** Collects the modules of each upload, so that a profile is stored as a whole or not at all. */
export class UnfinishedSaves {
  private readonly waiting = new Map<string, readonly SentModule[]>();
  /**
   * Finds the oldest upload. There's only one iterator, because each new one would first pass all deleted entries. It never
   * passes an entry that still exists, since everything that it returns is deleted at once.
   */
  private readonly oldest = this.waiting.keys();
  private characters = 0;

  /** Adds modules to a player's upload. Returns all of its modules if it's complete now. */
  add(player: string, { id, size }: Save, storages: readonly SentModule[]): readonly SentModule[] | undefined {
    const key = `${player} ${id}`;
    const all = [...this.take(key), ...storages];
    if (all.length >= size) return all;
    this.waiting.set(key, all);
    this.characters += lengthOf(all);
    // Modules that were lost on the way never complete their upload.
    while (this.characters > MOST_CHARACTERS) this.take(this.oldest.next().value!);
    return undefined;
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
