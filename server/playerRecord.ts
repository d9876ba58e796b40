import { crc32 } from 'node:zlib';
import type { Player } from './Player.ts';

/** Begins each record: by it players are found in the bare file. */
export const MARK = 'player ';

const HEAD = /^player ([0-9a-f]{40}) ([0-9a-f]{8}) ([0-9a-f]{8})\n$/;
export const HEAD_LENGTH = 66;

export interface Head {
  key: string;
  /** Of the things that follow, in bytes. */
  length: number;
  sum: number;
}

/** A player as the database keeps him. It would not notice damage, so each record proves itself. */
export function seal(key: string, player: Player): string {
  const things = JSON.stringify(player);
  return `${MARK}${key} ${hex(Buffer.byteLength(things))} ${hex(crc32(things))}\n${things}`;
}

const hex = (number: number): string => number.toString(16).padStart(8, '0');

/** Nothing when the record is damaged, or somebody else's. */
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
