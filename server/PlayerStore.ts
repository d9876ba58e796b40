import { createHash } from 'node:crypto';
import { chmod, mkdir, rename } from 'node:fs/promises';
import { join } from 'node:path';
import { open } from 'lmdb';
import { takeOverFiles } from './oldPlayerFiles.ts';
import { newPlayer, type Player, type Players } from './Player.ts';

/** The database's codes for a file that is none, and for a damaged one. */
const SPOILT = new Set([-30793, -30796]);

/** Every player in one database. What it has confirmed is on the disk, whole. */
export class PlayerStore {
  private constructor(private readonly players: Players) {}

  static async open(folder: string): Promise<PlayerStore> {
    await mkdir(folder, { recursive: true });
    const path = join(folder, 'players.mdb');
    const players = await openOrReplace(path);
    await chmod(path, 0o600);
    await takeOverFiles(folder, players);
    return new PlayerStore(players);
  }

  /** Names of accounts come from outside and may be long; their digests all fit. */
  static keyOf(account: string): string {
    return createHash('sha256').update(account).digest('hex').slice(0, 40);
  }

  get(key: string): Player {
    return this.players.get(key) ?? newPlayer(key);
  }

  /** Changes a player; when it returns, the disk has it. When it throws, nothing has changed. */
  change(key: string, change: (player: Player) => void): Player {
    // The database's asynchronous writes end the whole process when the disk is full.
    return this.players.transactionSync(() => {
      const player = this.get(key);
      change(player);
      this.players.putSync(key, player);
      return player;
    });
  }

  close(): Promise<void> {
    return this.players.close();
  }
}

/** A file that is no database any more is kept for whoever can still read something out of it. */
async function openOrReplace(path: string): Promise<Players> {
  const openFile = (): Players => open<Player, string>({ path, encoding: 'json', overlappingSync: false });
  try {
    return openFile();
  } catch (error) {
    if (!SPOILT.has((error as { code?: number }).code!)) throw error;
    console.error(`${path} can't be read: it's kept as ${path}.broken, and players send their things anew.`);
    await rename(path, `${path}.broken`);
    return openFile();
  }
}
