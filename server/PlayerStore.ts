import { createHash } from 'node:crypto';
import { chmod, mkdir, rename, stat, truncate } from 'node:fs/promises';
import { join } from 'node:path';
import { open } from 'lmdb';
import { takeOverFiles } from './oldPlayerFiles.ts';
import { newPlayer, type Player, type Players } from './Player.ts';

/** The database's codes for a file that is none, and for a damaged one. */
const SPOILT = new Set([-30793, -30796]);

type Saved = { key: string; value: Player }[];

interface Waiting {
  key: string;
  change: (player: Player) => void;
  done: (player: Player) => void;
  fail: (error: unknown) => void;
}

/** Every player in one database. What it has confirmed is on the disk, whole. */
export class PlayerStore {
  private waiting: Waiting[] = [];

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

  /** Changes a player. Resolves once the disk has it; when it rejects, nothing has changed. */
  change(key: string, change: (player: Player) => void): Promise<Player> {
    return new Promise((done, fail) => {
      // Changes that arrive together share a commit: the disk takes hundreds as fast as one.
      if (this.waiting.push({ key, change, done, fail }) === 1) setImmediate(() => this.commitWaiting());
    });
  }

  close(): Promise<void> {
    this.commitWaiting();
    return this.players.close();
  }

  private commitWaiting(): void {
    const { waiting } = this;
    this.waiting = [];
    if (waiting.length > 0) this.commit(waiting);
  }

  private commit(waiting: readonly Waiting[]): void {
    let answers: (() => void)[];
    try {
      // The database's asynchronous writes end the whole process when the disk is full.
      answers = this.players.transactionSync(() => waiting.map(each => this.apply(each)));
    } catch (error) {
      // What has no room takes nobody else's things along.
      if (waiting.length > 1) for (const each of waiting) this.commit([each]);
      else waiting[0]!.fail(error);
      return;
    }
    for (const answer of answers) answer();
  }

  /** What is to be answered when the disk has it. */
  private apply({ key, change, done, fail }: Waiting): () => void {
    let player: Player;
    try {
      player = this.get(key);
      change(player);
    } catch (error) {
      return () => fail(error);
    }
    this.players.putSync(key, player);
    return () => done(player);
  }
}

/** A damaged file is kept for whoever can still read something out of it. */
async function openOrReplace(path: string): Promise<Players> {
  const openFile = (): Players => open<Player, string>({ path, encoding: 'json', overlappingSync: false });
  let saved: Saved = [];
  try {
    const players = openFile();
    if (!(await hasLostItsEnd(path, players))) return players;
    saved = readable(players);
    await players.close();
  } catch (error) {
    if (!SPOILT.has((error as { code?: number }).code!)) throw error;
  }
  console.error(`${path} is damaged: it's kept as ${path}.broken. ${saved.length} players could be read; all others send their things anew.`);
  await rename(path, `${path}.broken`);
  const players = openFile();
  players.transactionSync(() => {
    for (const { key, value } of saved) players.putSync(key, value);
  });
  return players;
}

/** Such a file still opens, but reading behind its end would end the process: the gap is filled with nothing. */
async function hasLostItsEnd(path: string, players: Players): Promise<boolean> {
  const { lastPageNumber, pageSize } = players.getStats() as { lastPageNumber: number; pageSize: number };
  const length = (lastPageNumber + 1) * pageSize;
  if ((await stat(path)).size >= length) return false;
  await truncate(path, length);
  return true;
}

/** All players before the first gap. */
function readable(players: Players): Saved {
  const saved: Saved = [];
  try {
    for (const each of players.getRange()) saved.push(each);
  } catch {
    // The rest is lost.
  }
  return saved;
}
