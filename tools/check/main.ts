import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { compareAwaited, missingFiles, readAwaited, writeAwaited } from './awaited.ts';
import { check } from './check.ts';
import { readGame } from './Game.ts';

/** `npm run check`: proves the tables. With `--write-awaited`, writes anew which files are still to be made. */
const AWAITED = join(import.meta.dirname, 'awaited.txt');

const game = readGame(join(import.meta.dirname, '../../public'));
const report = check(game);
if (report.faults.length === 0 && process.argv.includes('--write-awaited')) writeFileSync(AWAITED, writeAwaited(missingFiles(game, report)));
const faults = report.faults.length > 0 ? report.faults : compareAwaited(game, report, readAwaited(readFileSync(AWAITED, 'utf8')));

for (const fault of faults) console.error(fault);
console.log(faults.length > 0 ? `${faults.length} faults` : `The tables are sound. ${missingFiles(game, report).length} of ${report.files.size} files are still awaited.`);
process.exitCode = faults.length > 0 ? 1 : 0;
