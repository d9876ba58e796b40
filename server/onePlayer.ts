import { parseArgs } from 'node:util';
import type { Player } from './Player.ts';
import { openDatabase, type PlayerDatabase } from './playerDatabase.ts';
import { unseal } from './playerRecord.ts';

// `npm run player -- UID` prints a player's stored data, and `--delete` deletes it. The server may be running meanwhile.
const { positionals, values } = parseArgs({ allowPositionals: true, options: { delete: { type: 'boolean' } } });

function find(players: PlayerDatabase, uid: number): [key: string, player: Player] | undefined {
  for (const { key, value } of players.getRange()) {
    const player = unseal(key, value);
    if (player?.userid === uid) return [key, player];
  }
  return undefined;
}

const players = openDatabase('server-data/players.mdb');
const [key, player] = find(players, Number(positionals[0])) ?? [];
if (!key || !player) {
  console.error('No player with this UID is stored.');
  process.exitCode = 1;
} else if (values.delete) {
  players.removeSync(key);
  console.log('The data was deleted.');
} else {
  for (const [name, { data }] of Object.entries(player.modules)) console.log(name, data);
}
await players.close();
