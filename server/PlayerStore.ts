import { createHash } from 'node:crypto';
import { mkdir, open, readFile, rename } from 'node:fs/promises';
import { join } from 'node:path';

export interface StoredModule {
  updatetime: number;
  data: string;
}

export interface Player {
  userid: number;
  modules: Record<string, StoredModule>;
  watchCount: number;
}

/**
 * One file a player. A change is on the disk, whole, before anybody hears that it was taken: written beside the old
 * file, flushed, then put in its place.
 */
export class PlayerStore {
  private readonly players = new Map<string, Promise<Player>>();
  private readonly writes = new Map<string, Promise<void>>();

  constructor(private readonly folder: string) {}

  /** Names of accounts come from outside; their digests make safe file names. */
  static keyOf(account: string): string {
    return createHash('sha256').update(account).digest('hex').slice(0, 40);
  }

  get(key: string): Promise<Player> {
    let player = this.players.get(key);
    if (!player) {
      player = this.read(key);
      this.players.set(key, player);
      player.catch(() => this.players.delete(key));
    }
    return player;
  }

  /** Changes a player; resolves when the disk has it. */
  async change(key: string, change: (player: Player) => void): Promise<Player> {
    const player = await this.get(key);
    change(player);
    const text = JSON.stringify(player);
    const write = (this.writes.get(key) ?? Promise.resolve()).catch(() => {}).then(() => this.write(key, text));
    this.writes.set(key, write);
    try {
      await write;
    } catch (error) {
      // What the disk didn't take was never told as taken: it's read anew.
      this.players.delete(key);
      throw error;
    }
    return player;
  }

  private async read(key: string): Promise<Player> {
    const file = this.fileOf(key);
    let text: string;
    try {
      text = await readFile(file, 'utf8');
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code === 'ENOENT') return newPlayer(key);
      throw error;
    }
    try {
      return JSON.parse(text) as Player;
    } catch {
      // Kept for whoever can still read something out of it.
      await rename(file, `${file}.broken`);
      return newPlayer(key);
    }
  }

  private async write(key: string, text: string): Promise<void> {
    await mkdir(this.folder, { recursive: true });
    const file = this.fileOf(key);
    const beside = `${file}.new`;
    const handle = await open(beside, 'w', 0o600);
    try {
      await handle.writeFile(text);
      await handle.sync();
    } finally {
      await handle.close();
    }
    await rename(beside, file);
    const folder = await open(this.folder);
    await folder.sync().finally(() => folder.close());
  }

  private fileOf(key: string): string {
    return join(this.folder, `${key}.json`);
  }
}

/** The number follows from the account, so that it's the same again as long as nothing of the player is stored. */
function newPlayer(key: string): Player {
  return { userid: parseInt(key.slice(0, 12), 16), modules: {}, watchCount: 0 };
}
