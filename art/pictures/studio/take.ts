// Takes pictures: npx tsx art/pictures/studio/take.ts <folder> <name …> [--stay]
// --stay  for working on a picture: takes small drafts, and repeats them whenever the script changes
import { statSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { Studio } from './Studio.ts';

const { values, positionals: [folder = '.', ...names] } = parseArgs({ allowPositionals: true, options: { stay: { type: 'boolean', default: false } } });
const studio = await Studio.open();
const seen = new Map<string, number>();

do {
  for (const name of names) {
    const changed = statSync(join(import.meta.dirname, 'set', Studio.scriptOf(name)!)).mtimeMs;
    if (seen.get(name) === changed) continue;
    seen.set(name, changed);
    await studio.take(name, folder, values.stay).then(
      () => console.log(`Took ${name}.`),
      error => {
        console.error(error);
        process.exitCode = 1;
      },
    );
  }
  if (values.stay) await new Promise(done => setTimeout(done, 500));
} while (values.stay);
await studio.close();
