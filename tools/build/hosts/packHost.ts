import { copyFile, mkdir, rm, stat, writeFile } from 'node:fs/promises';
import { dirname, extname, join } from 'node:path';
import { DEPLOYMENT_FILE, type Deployment } from '../../../src/hosts/Deployment.ts';
import { filesIn } from '../filesIn.ts';
import { SCRIPT, type BuiltGame } from './buildGame.ts';
import { describePackage, ICON } from './describePackage.ts';
import type { Host } from './Host.ts';
import { iconFile } from './iconFile.ts';
import type { BuildSettings } from './settings.ts';

/** Hosts leave files out whose endings they don't know. They look into a file to see what it is. */
const ENDINGS: Record<string, string> = { '.webp': '.png', '.atlas': '.json' };
const MB = 2 ** 20;
/** They lie in the main package. */
const FIRST = ['loading', 'font', 'texts'];

/** Bytes by package; the main one has no name. */
export type PackageSizes = Record<string, number>;

/** Writes the folder that a host's tools open, and what the resource network serves for it. */
export async function packHost(host: Host, game: BuiltGame, settings: BuildSettings, out: string): Promise<PackageSizes> {
  const project = join(out, host.name);
  const network = join(out, 'network', host.far.path);
  await Promise.all([project, network].map(folder => rm(folder, { recursive: true, force: true })));
  const sizes = await sortFiles(host, game, project, network);
  const packages = Object.keys(sizes).filter(Boolean);
  const deployment: Deployment = { host: host.name, server: settings.server, network: settings.network, packages, ads: settings.hosts[host.name].ads };
  const own: Record<string, string | Buffer> = {
    'version.json': JSON.stringify(packagedNames(game.names, host)),
    [DEPLOYMENT_FILE]: JSON.stringify(deployment),
    ...describePackage(host, settings.hosts[host.name], packages),
    ...(host.form === 'quickgame' ? { [ICON]: await iconFile() } : {}),
  };
  for (const [name, content] of Object.entries(own)) {
    await writeFile(join(project, name), content);
    sizes['']! += Buffer.byteLength(content);
  }
  // A package has a script of its own, which has nothing to do.
  await Promise.all(packages.map(name => writeFile(join(project, name, host.script), '')));
  return sizes;
}

/** Each file goes where the game will look for it. */
async function sortFiles(host: Host, game: BuiltGame, project: string, network: string): Promise<PackageSizes> {
  const sizes: PackageSizes = { '': 0 };
  for (const file of await filesIn(game.folder)) {
    const top = file.includes('/') ? file.slice(0, file.indexOf('/')) : '';
    const from = join(game.folder, file);
    if (host.far.folders.includes(top)) {
      await copy(from, join(network, file));
      continue;
    }
    await copy(from, join(project, file === SCRIPT ? host.script : packaged(file)));
    const name = FIRST.includes(top) ? '' : top;
    sizes[name] = (sizes[name] ?? 0) + (await stat(from)).size;
  }
  return sizes;
}

/** What is too large for the host, in words. */
export function complaintsOf(host: Host, sizes: PackageSizes): string[] {
  const whole = Object.values(sizes).reduce((sum, size) => sum + size, 0);
  const complain = (what: string, size: number, mostMB = Infinity) => (size > mostMB * MB ? [`${host.name}: ${what} has ${(size / MB).toFixed(1)} MB, and ${mostMB} are taken.`] : []);
  return [...complain('the whole package', whole, host.wholeMB), ...complain('the main package', sizes['']!, host.mainMB)];
}

async function copy(from: string, to: string): Promise<void> {
  await mkdir(dirname(to), { recursive: true });
  await copyFile(from, to);
}

function packaged(file: string): string {
  const ending = extname(file);
  return file.slice(0, file.length - ending.length) + (ENDINGS[ending] ?? ending);
}

function packagedNames(names: Record<string, string>, { far }: Host): Record<string, string> {
  const rename = (name: string) => {
    const [file = '', part] = name.split('#');
    if (far.folders.includes(file.slice(0, file.indexOf('/')))) return name;
    return part === undefined ? packaged(file) : `${packaged(file)}#${part}`;
  };
  return Object.fromEntries(Object.entries(names).map(([asked, name]) => [asked, rename(name)]));
}
