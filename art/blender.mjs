import { spawnSync } from 'node:child_process';

/** Runs a Python script in Blender and returns its exit code. */
export function runBlender(script, words, { options = [], ...settings } = {}) {
  const { status, error } = spawnSync(process.env.BLENDER ?? 'blender', ['-b', ...options, '--python-exit-code', '1', '--python', script, '--', ...words], settings);
  if (!error) return status;
  if (error.code !== 'ENOENT') throw error;
  console.error('This needs Blender 3.4: install it ("apt-get install blender"), or name its path in BLENDER.');
  return 1;
}
