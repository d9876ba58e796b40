import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Figure } from './bench/kit/Figure.ts';

/** Each file in `bench/` measures one family of figures. */
interface Bench {
  run(): Figure[] | Promise<Figure[]>;
}

const families = readdirSync(new URL('bench/', import.meta.url))
  .filter(file => file.endsWith('.ts') && !file.endsWith('.test.ts'))
  .map(file => file.slice(0, -'.ts'.length))
  .sort();

const keeps = ({ value, atMost = Infinity, atLeast = -Infinity }: Figure) => value <= atMost && value >= atLeast;

function line(figure: Figure): string {
  const { what, value, unit, atMost, atLeast } = figure;
  const limit = atMost !== undefined ? `at most ${atMost}` : atLeast !== undefined ? `at least ${atLeast}` : '';
  return `${keeps(figure) ? '  ' : '! '}${value.toPrecision(3).padStart(9)} ${unit.padEnd(3)} ${what}${limit && ` (${limit})`}`;
}

/** Runs the families one after another, each in its own process, so that none is affected by what another has loaded. */
function runAll(names: readonly string[]): void {
  for (const name of names) {
    const { status } = spawnSync(process.execPath, [...process.execArgv, fileURLToPath(import.meta.url), name], { stdio: 'inherit' });
    if (status !== 0) process.exitCode = 1;
  }
}

async function runOne(name: string): Promise<void> {
  const { run } = (await import(new URL(`bench/${name}.ts`, import.meta.url).href)) as Bench;
  console.log(name);
  for (const figure of await run()) {
    console.log(line(figure));
    if (!keeps(figure)) process.exitCode = 1;
  }
}

/** `npm run bench -- [name …]` measures speed and sizes. The exit code is 1 if a value exceeds its limit. */
const wanted = process.argv.slice(2);
const unknown = wanted.filter(name => !families.includes(name));
if (unknown.length > 0) {
  console.error(`Unknown: ${unknown.join(', ')}. Available: ${families.join(', ')}.`);
  process.exitCode = 1;
} else if (wanted.length === 1) await runOne(wanted[0]!);
else runAll(wanted.length > 0 ? wanted : families);
// Ends the process even if a library still has a running thread.
process.exit();
