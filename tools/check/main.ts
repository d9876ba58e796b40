import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { compareAwaited, missingFiles, readAwaited, writeAwaited } from './awaited.ts';
import { check } from './check.ts';
import { readGame } from './Game.ts';

// `npm run check` proves the tables. With `--write-awaited` it also writes anew which files are still to be made.
const AWAITED = join(import.meta.dirname, 'awaited.txt');

const game = readGame(join(import.meta.dirname, '../../public'));
const report = check(game);
const missing = missingFiles(game, report);
let faults = report.faults;
if (faults.length === 0) {
  if (process.argv.includes('--write-awaited')) writeFileSync(AWAITED, writeAwaited(missing));
  faults = compareAwaited(game, report, readAwaited(readFileSync(AWAITED, 'utf8')));
}

for (const fault of faults) console.error(fault);
if (faults.length > 0) {
  console.error(`${faults.length} faults. After files have been made, "npm run check -- --write-awaited" brings their list up to date.`);
  process.exitCode = 1;
} else {
  console.log(`The tables are sound. ${missing.length} of ${report.files.size} files are still awaited.`);
}
