import { readdirSync } from 'node:fs';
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
for (const file of readdirSync(new URL('bench/', import.meta.url)).filter(file => !file.endsWith('.test.ts')).sort()) {
  const bench = (await import(new URL(`bench/${file}`, import.meta.url).href)) as Partial<Bench>;
  if (!bench.run || (wanted.length > 0 && !wanted.includes(bench.name!))) continue;
  console.log(bench.name);
  for (const figure of await bench.run()) {
    console.log(line(figure));
    if (!keeps(figure)) process.exitCode = 1;
  }
}
// Libraries that keep a thread waiting don't hold up the end.
process.exit();
