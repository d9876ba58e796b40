// npm run art -- models [name…]: runs the model scripts in Blender. A name is a script's path below this folder
// without its ending ("props/crystal"), or a folder ("castle"), which stands for its main.py. No name: every main.py.
import { existsSync, readdirSync } from 'node:fs';
import { delimiter, dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { runBlender } from '../blender.mjs';

const here = dirname(fileURLToPath(import.meta.url));

function scriptOf(name) {
  const found = [`${name}.py`, join(name, 'main.py')].map(file => join(here, file)).find(existsSync);
  if (!found) throw new Error(`There is no model script "${name}" in art/models`);
  return found;
}

export function run([...words]) {
  const options = words.filter(word => word.startsWith('--'));
  const names = words.filter(word => !word.startsWith('--'));
  const scripts = names.length
    ? names.map(scriptOf)
    : readdirSync(here).map(folder => join(here, folder, 'main.py')).filter(existsSync);
  for (const script of scripts) {
    const status = runBlender(script, options, {
      options: ['--factory-startup', '--python-use-system-env', '-t', process.env.THREADS ?? '4'],
      stdio: 'inherit',
      env: { ...process.env, PYTHONPATH: [join(here, 'kit'), dirname(script)].join(delimiter), PYTHONDONTWRITEBYTECODE: '1' },
    });
    if (status !== 0) return status;
  }
  return 0;
}
