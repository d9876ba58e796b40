// npm run art -- sounds [word…] [--check | --picture]: makes all sounds, or those with one of the words in their name.
import { spawnSync } from 'node:child_process';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { pythonWith } from '../python.mjs';

const here = dirname(fileURLToPath(import.meta.url));

export function run(words) {
  const env = { ...process.env, PYTHONDONTWRITEBYTECODE: '1' };
  return spawnSync(pythonWith('numpy'), [join(here, 'build.py'), ...words], { stdio: 'inherit', env }).status;
}
