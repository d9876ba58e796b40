import { spawnSync } from 'node:child_process';

/** Finds a Python 3 on this machine that has these modules installed. */
export function pythonWith(...modules) {
  const candidates = [process.env.PYTHON, 'python3', '/usr/bin/python3'].filter(Boolean);
  const found = candidates.find(python => spawnSync(python, ['-c', `import ${modules.join()}`]).status === 0);
  if (!found) throw new Error(`This needs Python 3 with ${modules.join(' and ')}; name it in PYTHON.`);
  return found;
}
