import { createHmac, timingSafeEqual } from 'node:crypto';

const seal = (player: string, key: string): string => createHmac('sha256', key).update(player).digest('base64url');

/** A token contains the player's key and a signature, so it stays valid after a restart. */
export function makeToken(player: string, key: string): string {
  return `${player}.${seal(player, key)}`;
}

/**
 * The number that the game shows to a new player. It depends on the key, because somebody who sees it could otherwise find
 * out with which device id the player logs in, by trying all ids.
 */
export const numberOf = (player: string, key: string): number => parseInt(createHmac('sha256', key).update(`number of ${player}`).digest('hex').slice(0, 12), 16);

export function playerOf(token: unknown, key: string): string | undefined {
  if (typeof token !== 'string') return undefined;
  const [player = '', given = ''] = token.split('.');
  const [expected, actual] = [Buffer.from(seal(player, key)), Buffer.from(given)];
  return expected.length === actual.length && timingSafeEqual(expected, actual) ? player : undefined;
}
