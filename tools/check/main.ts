import { join } from 'node:path';
import { check } from './check.ts';
import { readGame } from './Game.ts';

// `npm run check` checks the tables, and that the files exist that they name.
const { faults, files } = check(readGame(join(import.meta.dirname, '../../public')));
for (const fault of faults) console.error(fault);
if (faults.length > 0) {
  console.error(`Faults: ${faults.length}`);
  process.exitCode = 1;
} else {
  console.log(`No faults found. All ${files.size} files that the tables name exist.`);
}
