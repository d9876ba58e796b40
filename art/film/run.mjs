import { spawnSync } from 'node:child_process';

/** The film that a plain browser shows where hosts have advertisements. */
export function run() {
  return spawnSync('npx', ['--no-install', 'tsx', 'art/film/record.ts'], { stdio: 'inherit' }).status;
}
