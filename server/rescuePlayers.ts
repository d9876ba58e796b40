import { closeSync, fstatSync, openSync, readSync } from 'node:fs';
import { copyFile, rename, rm } from 'node:fs/promises';
import { ageOf, type Player } from './Player.ts';
import { openDatabase, type PlayerDatabase } from './playerDatabase.ts';
import { HEAD_LENGTH, MARK, readHead, readThings, seal, unseal } from './playerRecord.ts';

const CHUNK = 1 << 24;

type Found = [key: string, player: Player];

/** Moves all players that can be read into a new database, and keeps the damaged one aside. Returns how many there are. */
export async function rescuePlayers(path: string): Promise<number> {
  const beside = `${path}.new`;
  await rm(beside, { force: true });
  const players = openDatabase(beside);
  for (const found of playersIn(path)) players.transactionSync(() => found.forEach(each => keepLatest(players, each)));
  const count = players.getKeysCount();
  await players.close();
  await copyFile(path, `${path}.broken`);
  await rename(beside, path);
  await rm(`${beside}-lock`, { force: true });
  return count;
}

function keepLatest(players: PlayerDatabase, [key, player]: Found): void {
  const record = players.get(key);
  const known = record && unseal(key, record);
  if (!known || ageOf(known) < ageOf(player)) players.putSync(key, seal(key, player));
}

/** Whoever lies undamaged in the bare file, part by part; older states that its free room still holds are among them. */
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

/** One or none. */
function playerAt(file: number, position: number): Found[] {
  const head = readHead(read(file, position, HEAD_LENGTH).toString('latin1'));
  const player = head && readThings(head, read(file, position + HEAD_LENGTH, head.length));
  return player ? [[head.key, player]] : [];
}

/** Up to the file's end, if the length is damaged. */
function read(file: number, position: number, length: number): Buffer {
  const part = Buffer.alloc(Math.min(length, fstatSync(file).size - position));
  readSync(file, part, 0, part.length, position);
  return part;
}
