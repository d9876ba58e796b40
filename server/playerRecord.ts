import { crc32 } from 'node:zlib';
import type { Player } from './Player.ts';

/** The start of each record, by which players can be found in a damaged database file. */
export const MARK = 'player ';

const HEAD = /^player ([0-9a-f]{40}) ([0-9a-f]{8}) ([0-9a-f]{8})\n$/;
export const HEAD_LENGTH = 66;

export interface Head {
  key: string;
  /** The length of the data after this header, in bytes. */
  length: number;
  sum: number;
}

/** A player's record as text, with a checksum. The database itself wouldn't notice damaged data. */
export function seal(key: string, player: Player): string {
  const things = JSON.stringify(player);
  return `${MARK}${key} ${hex(Buffer.byteLength(things))} ${hex(crc32(things))}\n${things}`;
}

const hex = (number: number): string => number.toString(16).padStart(8, '0');

/** Reads a record. Undefined if it's damaged or belongs to another player. */
export function unseal(key: string, record: string): Player | undefined {
  const head = readHead(record.slice(0, HEAD_LENGTH));
  return head?.key === key ? readThings(head, record.slice(HEAD_LENGTH)) : undefined;
}

export function readHead(text: string): Head | undefined {
  const [, key, length, sum] = HEAD.exec(text) ?? [];
  return key ? { key, length: parseInt(length!, 16), sum: parseInt(sum!, 16) } : undefined;
}

export function readThings({ sum }: Head, things: string | Buffer): Player | undefined {
  return crc32(things) === sum ? (JSON.parse(String(things)) as Player) : undefined;
}
