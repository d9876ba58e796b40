import { openDatabase } from './playerDatabase.ts';
import { unseal } from './playerRecord.ts';

// Checks the database: reads all players, and writes a large record to test the free space too. Damage may crash the
// process at any point, so the server runs this script as a separate process before it opens the database.
const TRIAL = 'trial';
const TRIAL_SIZE = 1_000_000;
const DISK_IS_FULL = 28;

const players = openDatabase(process.argv[2]!);
const { entryCount } = players.getStats() as { entryCount: number };
let [count, last] = [0, ''];
for (const { key, value } of players.getRange()) {
  // Keys must increase: in a damaged tree the iteration could go round in circles.
  if (key <= last || !unseal(key, value)) process.exit(1);
  last = key;
  count++;
}
// It could also end too early.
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
