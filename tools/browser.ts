import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome'];

/** Software rendering, because test machines have no graphics card, and sound without a touch before. */
export const BROWSER_FLAGS = [
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--ignore-gpu-blocklist',
  '--autoplay-policy=no-user-gesture-required',
  '--disable-background-networking',
  '--disable-component-update',
  '--no-first-run',
];

function find(): string | undefined {
  const named = process.env['CHROMIUM'];
  if (named) return named;
  const folders = (process.env['PATH'] ?? '').split(delimiter);
  return folders.flatMap(folder => NAMES.map(name => join(folder, name))).find(existsSync);
}

/** The path of Chromium. If it's missing, installs Debian's package where that's allowed, or says what to install. */
export function chromium(): string {
  const found = find();
  if (found) return found;
  try {
    const run = (...args: string[]) => execFileSync('apt-get', args, { stdio: 'ignore', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } });
    run('update');
    run('install', '-y', 'chromium');
  } catch {
    // Without rights or without apt-get there is still no browser, which the error below tells.
  }
  const installed = find();
  if (!installed) throw new Error('The browser tests need Chromium: install it ("apt-get install chromium"), or name its path in CHROMIUM.');
  return installed;
}
