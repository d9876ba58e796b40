// npm run art -- sounds [word…] [--check | --picture]: makes all sounds, or those with one of the words in their name.
import { spawnSync } from 'node:child_process';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const here = dirname(fileURLToPath(import.meta.url));

function pythonWithNumpy() {
  const candidates = [process.env.PYTHON, 'python3', '/usr/bin/python3'].filter(Boolean);
  const found = candidates.find(python => spawnSync(python, ['-c', 'import numpy']).status === 0);
  if (!found) throw new Error('The sounds need Python 3 with numpy; name it in PYTHON.');
  return found;
}

export function run(words) {
  const env = { ...process.env, PYTHONDONTWRITEBYTECODE: '1' };
  return spawnSync(pythonWithNumpy(), [join(here, 'build.py'), ...words], { stdio: 'inherit', env }).status;
}
