import { spawnSync } from 'node:child_process';
import { chromium } from './browser.ts';

/** Runs all tests, also those in the browser. Arguments are passed on to the test runner: `npm test -- src/shell`. */
function main(words: readonly string[]): number {
  const isWithoutBrowser = /--project[ =]game\b/.test(words.join(' '));
  try {
    if (!isWithoutBrowser) process.env['CHROMIUM'] = chromium();
  } catch (error) {
    console.error((error as Error).message);
    return 1;
  }
  return spawnSync('npx', ['--no-install', 'vitest', 'run', ...words], { stdio: 'inherit' }).status ?? 1;
}

process.exitCode = main(process.argv.slice(2));
