import { closeSync, fstatSync, openSync, readSync } from 'node:fs';
import { chmod, link, rename, rm } from 'node:fs/promises';
import { ageOf, type Player } from './Player.ts';
import { openDatabase, type PlayerDatabase } from './playerDatabase.ts';
import { HEAD_LENGTH, MARK, readHead, readThings, seal, unseal } from './playerRecord.ts';

const CHUNK = 1 << 24;

type Found = [key: string, player: Player];

/**
 * Copies all readable players from a damaged database into a new one. Keeps the damaged file under another name, and
 * returns the number of players.
 */
export async function rescuePlayers(path: string): Promise<number> {
  const beside = `${path}.new`;
  await rm(beside, { force: true });
  const players = openDatabase(beside);
  await chmod(beside, 0o600);
  for (const found of playersIn(path)) players.transactionSync(() => found.forEach(each => keepLatest(players, each)));
  const count = players.getKeysCount();
  await players.close();
  // A second name for the old file needs no space, unlike a copy.
  await rm(`${path}.broken`, { force: true });
  await link(path, `${path}.broken`);
  await rename(beside, path);
  await rm(`${beside}-lock`, { force: true });
  return count;
}

function keepLatest(players: PlayerDatabase, [key, player]: Found): void {
  const record = players.get(key);
  const known = record && unseal(key, record);
  if (!known || ageOf(known) < ageOf(player)) players.putSync(key, seal(key, player));
}

/** Finds all undamaged records in the file, chunk by chunk. They may include older states, in parts of the file that are no longer used. */
function* playersIn(path: string): Generator<Found[]> {
  const file = openSync(path, 'r');
  const chunk = Buffer.alloc(CHUNK + MARK.length - 1);
  try {
    for (let from = 0, length = 1; length > 0; from += CHUNK) {
      length = readSync(file, chunk, 0, chunk.length, from);
      const text = chunk.subarray(0, length);
      const found: Found[] = [];
      for (let at = text.indexOf(MARK); at >= 0; at = text.indexOf(MARK, at + 1)) found.push(...playerAt(file, from + at));
      yield found;
    }
  } finally {
    closeSync(file);
  }
}

/** The record at this position, or an empty list if it's damaged. */
function playerAt(file: number, position: number): Found[] {
  const head = readHead(read(file, position, HEAD_LENGTH).toString('latin1'));
  const player = head && readThings(head, read(file, position + HEAD_LENGTH, head.length));
  return player ? [[head.key, player]] : [];
}

/** Stops at the end of the file, because a damaged length could be too large. */
function read(file: number, position: number, length: number): Buffer {
  const part = Buffer.alloc(Math.min(length, fstatSync(file).size - position));
  readSync(file, part, 0, part.length, position);
  return part;
}
