import { availableParallelism } from 'node:os';
import { parseArgs } from 'node:util';
import { MapId } from '../src/services/config/MapId.ts';
import { KINDS, type KindName } from './hunt/kinds.ts';
import type { MatchRecord } from './matches/MatchRecord.ts';
import { playInProcesses } from './matches/playInProcesses.ts';
import type { Orders } from './matches/playOne.ts';
import { summarize } from './matches/summary.ts';

const USAGE = `npm run matches -- [count] [options]    Simulates whole matches without a screen, and prints statistics.
  --seed 7     the first seed; the same seed gives the same match
  --level 1    how well the player's AI fills crystals: 1 (best) to 3
  --hunter     plays as the hunter
  --as novice  plays as the hunter, with a simulated person who uses touch: ${Object.keys(KINDS).join(', ')}
  --forest     on the forest's map instead of the castle's
  --jobs 4     number of processes; by default one for each core
  --json       prints each match as a line of JSON`;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    seed: { type: 'string', default: '1' },
    level: { type: 'string', default: '1' },
    jobs: { type: 'string', default: String(availableParallelism()) },
    hunter: { type: 'boolean', default: false },
    as: { type: 'string' },
    forest: { type: 'boolean', default: false },
    json: { type: 'boolean', default: false },
    help: { type: 'boolean', default: false },
  },
});

const WORKER = new URL('./matches/worker.ts', import.meta.url);

async function main(): Promise<void> {
  const as = values.as as KindName | undefined;
  if (as && !(as in KINDS)) throw new Error(`Unknown player model "${as}". Available: ${Object.keys(KINDS).join(', ')}.`);
  const count = Number(positionals[0] ?? 20);
  const orders = Array.from({ length: count }, (_, i): Orders => ({ seed: Number(values.seed) + i, level: Number(values.level), isHunter: values.hunter || as !== undefined, as, mapId: values.forest ? MapId.Forest : undefined }));
  const records = await playInProcesses<MatchRecord>(WORKER, orders, Number(values.jobs), values.json);
  records.sort((a, b) => a.seed - b.seed);
  if (!values.json) console.log(summarize(records));
  if (records.some(record => !record.hasEnded || record.troubles.length > 0)) process.exitCode = 1;
}

if (values.help) console.log(USAGE);
else await main();
