import { MapId } from '../../src/services/config/MapId.ts';
import { bootGame } from '../matches/boot.ts';
import { playNight } from './playNight.ts';

// Plays the tutorials from its orders one after another, and sends the results of each.

process.on('message', (orders: readonly (readonly [seed: number, whims: number])[]) => void play(orders));

async function play(orders: readonly (readonly [seed: number, whims: number])[]): Promise<void> {
  await bootGame(MapId.Tutorial);
  for (const [seed, whims] of orders) process.send!(await playNight(seed, whims));
  process.disconnect();
  process.exit();
}
