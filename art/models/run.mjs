// npm run art -- models [name…]: runs the model scripts in Blender. A name is a script's path below this folder
// without its ending ("props/gate"), or a folder ("castle"), which stands for its main.py. No name: every main.py.
import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync } from 'node:fs';
import { delimiter, dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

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
    const blender = ['-b', '--factory-startup', '--python-use-system-env', '--python-exit-code', '1', '-t', process.env.THREADS ?? '4'];
    const { status, error } = spawnSync(process.env.BLENDER ?? 'blender', [...blender, '--python', script, '--', ...options], {
      stdio: 'inherit',
      env: { ...process.env, PYTHONPATH: [join(here, 'kit'), dirname(script)].join(delimiter), PYTHONDONTWRITEBYTECODE: '1' },
    });
    if (error) throw error;
    if (status !== 0) return status;
  }
  return 0;
}
