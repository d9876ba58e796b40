import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { existsSync, statfsSync } from 'node:fs';
import { chmod, mkdir, stat, statfs } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { claimFolder, type Claim } from './claimFolder.ts';
import { newPlayer, type Player } from './Player.ts';
import { openDatabase, type PlayerDatabase } from './playerDatabase.ts';
import { seal, unseal } from './playerRecord.ts';
import { rescuePlayers } from './rescuePlayers.ts';

interface Waiting {
  key: string;
  change: (player: Player) => void;
  done: (player: Player) => void;
  fail: (error: unknown) => void;
}

/** New players are only stored while the disk has this much free space. The rest is for the profiles of known players. */
const RESERVED_BYTES = 100 * 2 ** 20;

/** Space for the database's lock files. */
const SPARE_BYTES = 2 ** 20;

/** The longest delay before a write, even if the last one was very slow. */
const LONGEST_WAIT_MS = 500;

/** Stores all players in one database. Changes are confirmed only when they're safely on the disk. */
export class PlayerStore {
  private waiting: Waiting[] = [];
  /** The duration of the last write. */
  private commitMs = 0;

  private constructor(
    private readonly path: string,
    private readonly players: PlayerDatabase,
    private readonly claim: Claim,
  ) {}

  /** Throws if another server is using the folder. A repair would replace the database's file, and the other server would go on writing to the old one. */
  static async open(folder: string): Promise<PlayerStore> {
    await mkdir(folder, { recursive: true });
    const claim = claimFolder(folder);
    if (!claim) throw new Error(`Another server is already using ${folder}. Stop it first.`);
    try {
      const path = join(folder, 'players.mdb');
      if (existsSync(path) && !(await isSound(path))) await repair(path);
      const players = openDatabase(path);
      await chmod(path, 0o600);
      return new PlayerStore(path, players, claim);
    } catch (error) {
      await claim.close();
      throw error;
    }
  }

  /** The database key of an account. Names come from the player's device and can be long, but hashes always fit. */
  static keyOf(account: string): string {
    return createHash('sha256').update(account).digest('hex').slice(0, 40);
  }

  /** If the record was damaged, returns a new player. The player's device will send its data again. */
  get(key: string): Player {
    const record = this.players.get(key);
    return (record && unseal(key, record)) || newPlayer();
  }

  /** Returns false for new players while the disk is almost full. */
  canStore(key: string): boolean {
    if (this.players.doesExist(key)) return true;
    const { bavail, bsize } = statfsSync(this.path);
    return bavail * bsize >= RESERVED_BYTES;
  }

  /**
   * Changes a player's data. The promise resolves when the change is on the disk. If it rejects, nothing has changed.
   */
  change(key: string, change: (player: Player) => void): Promise<Player> {
    return new Promise((done, fail) => {
      // Collects changes, because the disk writes hundreds as fast as one. Writing takes at most a third of the time, so
      // that requests are still answered.
      if (this.waiting.push({ key, change, done, fail }) === 1) setTimeout(() => this.commitWaiting(), Math.min(2 * this.commitMs, LONGEST_WAIT_MS));
    });
  }

  async close(): Promise<void> {
    this.commitWaiting();
    await this.players.close();
    await this.claim.close();
  }

  private commitWaiting(): void {
    const { waiting } = this;
    this.waiting = [];
    if (waiting.length === 0) return;
    const start = performance.now();
    this.commit(waiting);
    this.commitMs = performance.now() - start;
  }

  private commit(waiting: readonly Waiting[]): void {
    let answers: (() => void)[];
    try {
      // Forgets other processes that were stopped while they were reading. Otherwise the file would keep all old states for them, and grow for ever.
      this.players.readerCheck();
      // Synchronous on purpose: if the disk is full, the database's asynchronous writes would end the whole process.
      answers = this.players.transactionSync(() => waiting.map(each => this.apply(each)));
    } catch (error) {
      // One change that doesn't fit mustn't make the others fail.
      if (waiting.length > 1) for (const each of waiting) this.commit([each]);
      else waiting[0]!.fail(error);
      return;
    }
    for (const answer of answers) answer();
  }

  /** Applies a change. Returns the answer to give when it's on the disk. */
  private apply({ key, change, done, fail }: Waiting): () => void {
    let player: Player;
    try {
      player = this.get(key);
      change(player);
    } catch (error) {
      return () => fail(error);
    }
    this.players.putSync(key, seal(key, player));
    return () => done(player);
  }
}

async function repair(path: string): Promise<void> {
  await checkSpace(path);
  const count = await rescuePlayers(path);
  console.error(`${path} is damaged. ${count} players could be read; the devices of all others send their profiles again. The damaged file is kept as ${path}.broken.`);
}

/** Throws if the disk has no space for a repaired copy. Without this check the database would end the process without a message. */
async function checkSpace(path: string): Promise<void> {
  const needed = (await stat(path)).size + SPARE_BYTES;
  const { bavail, bsize } = await statfs(path);
  if (bavail * bsize >= needed) return;
  throw new Error(`${path} can't be read. It's damaged, or the disk is full. To repair it, free at least ${Math.ceil(needed / 2 ** 20)} MB on the disk and start again.`);
}

async function isSound(path: string): Promise<boolean> {
  const check = spawn(process.execPath, ['--import', import.meta.resolve('tsx'), fileURLToPath(new URL('checkPlayers.ts', import.meta.url)), path], { stdio: 'ignore' });
  const [code] = (await once(check, 'exit')) as [number | null];
  return code === 0;
}
