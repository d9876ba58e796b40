import { bootGame } from './boot.ts';
import { playOne, type Orders } from './playOne.ts';

// Plays the matches that it's told to, one after another, and tells each as a line of JSON.

process.on('message', (orders: Orders[]) => void play(orders));

async function play(orders: readonly Orders[]): Promise<void> {
  const match = await bootGame(orders[0]?.mapId);
  for (const order of orders) process.send!(await playOne(match, order));
  process.disconnect();
}
