import { spawnSync } from 'node:child_process';
import { chromium } from './browser.ts';

/** Runs every test, in the browser too. Further words go to the test runner: `npm test -- src/shell`. */
function main(): number {
  try {
    process.env['CHROMIUM'] = chromium();
  } catch (error) {
    console.error((error as Error).message);
    return 1;
  }
  return spawnSync('npx', ['--no-install', 'vitest', 'run', ...process.argv.slice(2)], { stdio: 'inherit' }).status ?? 1;
}

process.exitCode = main();
