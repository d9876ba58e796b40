// npm run art -- <kind> [what…]: generates the game's art. A kind is a folder next to this file that contains a
// run.mjs.
import { existsSync, readdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

const here = dirname(fileURLToPath(import.meta.url));
const lines = readdirSync(here).filter(name => existsSync(join(here, name, 'run.mjs')));
const [line, ...what] = process.argv.slice(2);

if (!lines.includes(line)) {
  console.error(`Usage: npm run art -- <${lines.join('|')}> [what…]`);
  process.exit(1);
}
const { run } = await import(pathToFileURL(join(here, line, 'run.mjs')).href);
process.exitCode = (await run(what)) ?? 0;
