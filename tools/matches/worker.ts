import { bootGame } from './boot.ts';
import { playOne, type Orders } from './playOne.ts';

// Plays the matches from its orders one after another, and sends the results of each.

process.on('message', (orders: Orders[]) => void play(orders));

async function play(orders: readonly Orders[]): Promise<void> {
  const match = await bootGame(orders[0]?.mapId);
  for (const order of orders) process.send!(await playOne(match, order));
  process.disconnect();
}
