import { spawnSync } from 'node:child_process';
import { rm } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import { buildGame } from './build/hosts/buildGame.ts';
import { buildShell } from './build/hosts/buildShell.ts';
import { hosts, type Host } from './build/hosts/Host.ts';
import { complaintsOf, packHost, type PackageSizes } from './build/hosts/packHost.ts';
import { readBuildSettings } from './build/hosts/settings.ts';

const OUT = resolve('dist-hosts');
const USAGE = `npm run build                    the page, in dist/
npm run build -- wechat [...]    packages for mini-game hosts, each in dist-hosts/<host>, and for the resource network in dist-hosts/network
                                 ${hosts.map(({ name }) => name).join(', ')}, or hosts for all of them
npm run build -- android         the page as the Android shell carries it, in dist-hosts/android`;

const mb = (bytes: number): string => (bytes / 2 ** 20).toFixed(2);

function tell({ name, wholeMB, mainMB }: Host, sizes: PackageSizes): void {
  const { '': main = 0, ...packages } = sizes;
  const whole = Object.values(sizes).reduce((sum, size) => sum + size, 0);
  const parts = Object.entries(packages).map(([each, size]) => `${each} ${mb(size)}`).join(', ');
  console.log(`${name.padEnd(10)} ${mb(whole)} of ${wholeMB} MB; main ${mb(main)}${mainMB ? ` of ${mainMB}` : ''}, ${parts}`);
}

async function buildHosts(wanted: readonly Host[]): Promise<number> {
  const settings = readBuildSettings();
  const game = await buildGame(join(OUT, 'game'));
  const complaints: string[] = [];
  for (const host of wanted) {
    const sizes = await packHost(host, game, settings, OUT);
    tell(host, sizes);
    complaints.push(...complaintsOf(host, sizes));
  }
  await rm(game.folder, { recursive: true });
  for (const complaint of complaints) console.error(complaint);
  return complaints.length > 0 ? 1 : 0;
}

async function main(names: readonly string[]): Promise<number> {
  if (names.length === 0) return spawnSync('npx', ['--no-install', 'vite', 'build'], { stdio: 'inherit' }).status ?? 1;
  if (names.join() === 'android') {
    await buildShell(join(OUT, 'android'), readBuildSettings().server);
    return 0;
  }
  const wanted = hosts.filter(({ name }) => names.includes(name) || names.includes('hosts'));
  if (names.includes('--help')) {
    console.log(USAGE);
    return 0;
  }
  const unknown = names.filter(name => name !== 'hosts' && !hosts.some(host => host.name === name));
  if (unknown.length === 0) return buildHosts(wanted);
  console.error(`${USAGE}\n\nUnknown: ${unknown.join(', ')}`);
  return 1;
}

process.exitCode = await main(process.argv.slice(2));
