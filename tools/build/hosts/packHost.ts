import { copyFile, mkdir, rm, stat, writeFile } from 'node:fs/promises';
import { dirname, extname, join } from 'node:path';
import { DEPLOYMENT_FILE, type Deployment } from '../../../src/hosts/Deployment.ts';
import { filesIn } from '../filesIn.ts';
import { SCRIPT, type BuiltGame } from './buildGame.ts';
import { describePackage, ICON } from './describePackage.ts';
import type { Host } from './Host.ts';
import { iconFile } from './iconFile.ts';
import type { BuildSettings } from './settings.ts';

/** New endings for files that hosts would leave out because they don't know theirs. They recognise a file by its content. */
const ENDINGS: Record<string, string> = { '.webp': '.png', '.atlas': '.json' };
const MB = 2 ** 20;
/** Folders in the main package. */
const FIRST = ['loading', 'font', 'texts'];

/** Bytes by package. The name of the main package is empty. */
export type PackageSizes = Record<string, number>;

/** Writes the project folder for a host's tools, and the files that its resource network serves. */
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
    ...describePackage(host, settings, packages),
    ...(host.form === 'quickgame' ? { [ICON]: await iconFile() } : {}),
  };
  for (const [name, content] of Object.entries(own)) {
    await writeFile(join(project, name), content);
    sizes['']! += Buffer.byteLength(content);
  }
  // Each package must have a script, which is empty.
  await Promise.all(packages.map(name => writeFile(join(project, name, host.script), '')));
  return sizes;
}

/** Copies each file to the project or the network, wherever the game will look for it. Returns the sizes of all packages. */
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

/** Errors about packages that are too large for the host. */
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
