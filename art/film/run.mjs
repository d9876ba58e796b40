import { spawnSync } from 'node:child_process';

/** Generates the video that browsers show in place of a host's rewarded videos. */
export function run() {
  return spawnSync('npx', ['--no-install', 'tsx', 'art/film/record.ts'], { stdio: 'inherit' }).status;
}
