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
  const run = (command: string, ...args: string[]) => spawnSync('npx', ['--no-install', command, ...args], { stdio: 'inherit' }).status ?? 1;
  return run('vite', 'build', '--logLevel', 'warn') || run('vitest', 'run', ...process.argv.slice(2));
}

process.exitCode = main();
