import { mkdir, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { hosts } from './Host.ts';
import { complaintsOf, packHost } from './packHost.ts';
import { readBuildSettings, type BuildSettings } from './settings.ts';

const MB = 2 ** 20;
const FILES = ['game.js', 'cfg/a-1.json', 'res/atlas/b-2.webp', 'scene/c-3.glb', 'bgmCDN/d-4.mp3', 'loading/e-5.png'];
const names = { 'cfg/a.json': 'cfg/a-1.json', 'res/atlas/b.webp': 'res/atlas/b-2.webp', 'scene/c.glb': 'scene/c-3.glb', 'scene/part.json': 'scene/c-3.glb#4+2' };

let folder: string;

beforeEach(async () => {
  folder = await mkdtemp(join(tmpdir(), 'quillmarsh-'));
  for (const file of FILES) {
    await mkdir(dirname(join(folder, 'game', file)), { recursive: true });
    await writeFile(join(folder, 'game', file), file === 'game.js' ? Buffer.alloc(5 * MB) : file);
  }
});
afterEach(() => rm(folder, { recursive: true }));

it.each([
  ['wechat', 'game.js', ['network/wechat/a_202309272200/scene/c-3.glb', 'network/wechat/a_202309272200/bgmCDN/d-4.mp3'], 1],
  ['oppo', 'main.js', ['network/oppo/2207160053/scene/c-3.glb', 'oppo/bgmCDN/d-4.mp3'], 0],
] as const)('%s finds each file where it looks for it, and a package that is too large is refused', async (name, script, places, complaints) => {
  const host = hosts.find(each => each.name === name)!;
  const settings = { server: 's', network: 'n', version: '1.2.3', hosts: { [name]: { appId: 'id', ads: {} } } as unknown as BuildSettings['hosts'] };
  const sizes = await packHost(host, { folder: join(folder, 'game'), names }, settings, folder);
  for (const place of [...places, `${name}/${script}`, `${name}/cfg/${script}`, `${name}/res/atlas/b-2.png`]) await readFile(join(folder, place));
  const version = JSON.parse(await readFile(join(folder, name, 'version.json'), 'utf8')) as object;
  expect(version).toEqual({ ...names, 'res/atlas/b.webp': 'res/atlas/b-2.png' });
  expect(complaintsOf(host, sizes)).toHaveLength(complaints);
});

it('addresses work with and without a slash at the end', async () => {
  const file = join(folder, 'settings.json');
  await writeFile(file, JSON.stringify({ server: 'https://play.example', network: 'https://files.example/game/' }));
  expect(readBuildSettings(file)).toMatchObject({ server: 'https://play.example/', network: 'https://files.example/game/' });
});
