import { availableParallelism } from 'node:os';
import { parseArgs } from 'node:util';
import { playInProcesses } from './matches/playInProcesses.ts';
import { lookAtNights } from './nights/lookAtNights.ts';
import type { NightRecord } from './nights/playNight.ts';

const USAGE = `npm run nights -- [count] [options]    Simulates the tutorial with new players, without a screen. Each must get home.
  --seed 7     the first seed; the same seed gives the same game
  --whims 0.5  how often players ignore the instructions, 0 to 1; by default 0 to 0.9, depending on the seed
  --jobs 4     number of processes; by default one for each core
  --json       prints each game as a line of JSON
  --pictures folder    plays them by touch in the browser instead, with different window sizes, and saves a screenshot of each step`;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    seed: { type: 'string', default: '1' },
    whims: { type: 'string' },
    jobs: { type: 'string', default: String(availableParallelism()) },
    json: { type: 'boolean', default: false },
    pictures: { type: 'string' },
    help: { type: 'boolean', default: false },
  },
});

const WORKER = new URL('./nights/worker.ts', import.meta.url);
const MOODS = 10;

const isGood = ({ isHome, hasReward, crowded, unusable, troubles }: NightRecord): boolean =>
  isHome && hasReward && [crowded, unusable, troubles].every(faults => faults.length === 0);

function summarize(records: readonly NightRecord[]): string {
  const lengths = records.map(({ seconds }) => seconds).sort((a, b) => a - b);
  const blows = records.filter(record => record.blows >= 3).length;
  return [
    `${records.filter(isGood).length} of ${records.length} tutorials ended at home, with the reward.`,
    `They took ${lengths[0]} to ${lengths.at(-1)} seconds, half of them up to ${lengths[Math.floor(lengths.length / 2)]}. In ${blows} the player was struck three times or more.`,
    ...records.filter(record => !isGood(record)).map(record => JSON.stringify(record)),
  ].join('\n');
}

async function main(count: number): Promise<void> {
  const orders = Array.from({ length: count }, (_, i) => {
    const seed = Number(values.seed) + i;
    return [seed, values.whims === undefined ? (seed % MOODS) / MOODS : Number(values.whims)] as const;
  });
  const records = await playInProcesses<NightRecord>(WORKER, orders, Number(values.jobs), values.json);
  if (!values.json) console.log(summarize(records));
  if (!records.every(isGood)) process.exitCode = 1;
}

if (values.help) console.log(USAGE);
else if (values.pictures === undefined) await main(Number(positionals[0] ?? 20));
else if (!(await lookAtNights(values.pictures, Number(values.seed), Number(positionals[0] ?? 5)))) process.exitCode = 1;
