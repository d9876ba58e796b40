import { openDatabase } from './playerDatabase.ts';
import { unseal } from './playerRecord.ts';

// Reads all players, and writes something large so that the free room is read as well. Damage may end the process at any
// step: the server sends this one ahead, and opens the database only when it comes back well.
const TRIAL = 'trial';
const TRIAL_SIZE = 1_000_000;
const DISK_IS_FULL = 28;

const players = openDatabase(process.argv[2]!);
const { entryCount } = players.getStats() as { entryCount: number };
let [count, last] = [0, ''];
for (const { key, value } of players.getRange()) {
  // In a damaged tree one may go round in circles.
  if (key <= last || !unseal(key, value)) process.exit(1);
  last = key;
  count++;
}
// Or come to an end too early.
if (count < entryCount) process.exit(1);
try {
  players.transactionSync(() => {
    players.putSync(TRIAL, ' '.repeat(TRIAL_SIZE));
    players.removeSync(TRIAL);
  });
} catch (error) {
  if ((error as { code?: number }).code !== DISK_IS_FULL) throw error;
}
await players.close();
