import { spawnSync } from 'node:child_process';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { expect, it } from 'vitest';
import { PlayerStore } from './PlayerStore.ts';

it('while the server is running, the operator can print and delete the data of a single player', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'quillmarsh-'));
  const store = await PlayerStore.open(join(folder, 'server-data'));
  const keys = [101, 102].map(uid => PlayerStore.keyOf(String(uid)));
  for (const [i, key] of keys.entries()) await store.change(key, player => Object.assign(player, { userid: 101 + i, modules: { itemInfo: { updatetime: 1, data: `{"of":${101 + i}}` } } }));
  const run = (...words: string[]) => {
    const { status, stdout } = spawnSync(process.execPath, ['--import', import.meta.resolve('tsx'), resolve('server/onePlayer.ts'), ...words], { cwd: folder, encoding: 'utf8' });
    return [status, stdout];
  };
  expect(run('102')).toEqual([0, 'itemInfo {"of":102}\n']);
  expect(run('102', '--delete')[0]).toBe(0);
  expect(run('102')).toEqual([1, '']);
  expect(keys.map(key => store.get(key).userid)).toEqual([101, undefined]);
  await store.close();
  await rm(folder, { recursive: true });
});
