import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Figure } from './bench/Figure.ts';

/** One family of figures: every file in `bench/` that has a `run`. */
interface Bench {
  name: string;
  run(): Figure[] | Promise<Figure[]>;
}

const keeps = ({ value, atMost = Infinity, atLeast = -Infinity }: Figure) => value <= atMost && value >= atLeast;

function line(figure: Figure): string {
  const { what, value, unit, atMost, atLeast } = figure;
  const limit = atMost !== undefined ? `at most ${atMost}` : atLeast !== undefined ? `at least ${atLeast}` : '';
  return `${keeps(figure) ? '  ' : '! '}${value.toPrecision(3).padStart(9)} ${unit.padEnd(3)} ${what}${limit && ` (${limit})`}`;
}

/** `npm run bench -- [name …]`: measures, and ends with 1 when a figure breaks its limit. */
const wanted = process.argv.slice(2);
const benches: Bench[] = [];
for (const file of readdirSync(new URL('bench/', import.meta.url)).filter(file => !file.endsWith('.test.ts')).sort()) {
  const bench = (await import(new URL(`bench/${file}`, import.meta.url).href)) as Partial<Bench>;
  if (bench.run && (wanted.length === 0 || wanted.includes(bench.name!))) benches.push(bench as Bench);
}

/** Several go one after the other, each in a process of its own: what one has played must not stand in another's way. */
function runAll(): void {
  for (const { name } of benches) {
    const { status } = spawnSync(process.execPath, [...process.execArgv, fileURLToPath(import.meta.url), name], { stdio: 'inherit' });
    if (status !== 0) process.exitCode = 1;
  }
}

async function runOne({ name, run }: Bench): Promise<void> {
  console.log(name);
  for (const figure of await run()) {
    console.log(line(figure));
    if (!keeps(figure)) process.exitCode = 1;
  }
}

if (benches.length === 1) await runOne(benches[0]!);
else runAll();
// Libraries that keep a thread waiting don't hold up the end.
process.exit();
