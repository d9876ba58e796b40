import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtemp, readdir, readFile, rm, stat, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { PlayerStore } from './PlayerStore.ts';
import { rescuePlayers } from './rescuePlayers.ts';

const [ANNA, BO] = ['anna', 'bo'].map(PlayerStore.keyOf) as [string, string];
const coins = (count: number) => ({ updatetime: count, data: `{"_gold":${count}}` });

let folder: string;
let store: PlayerStore;

beforeEach(async () => {
  folder = await mkdtemp(join(tmpdir(), 'quillmarsh-'));
  store = await PlayerStore.open(folder);
});
afterEach(async () => {
  await store.close();
  await rm(folder, { recursive: true });
});

it('a failed change has no effects', async () => {
  await store.change(ANNA, ({ modules }) => (modules['currencyInfo'] = coins(500)));
  const fail = () =>
    store.change(ANNA, ({ modules }) => {
      modules['currencyInfo'] = coins(0);
      throw new Error('The disk is full.');
    });
  await expect(fail()).rejects.toThrow('full');
  await store.change(ANNA, player => player.watchCount++);
  expect(store.get(ANNA)).toMatchObject({ modules: { currencyInfo: coins(500) }, watchCount: 1 });
});

it('of several simultaneous changes only the invalid one fails', async () => {
  const earn = (count: number) => store.change(ANNA, player => (player.watchCount += count));
  const fail = () =>
    store.change(ANNA, player => {
      player.watchCount = 0;
      throw new Error('refused');
    });
  const tooLong = () => store.change('x'.repeat(5000), player => player.watchCount++);
  const results = await Promise.allSettled([earn(1), fail(), earn(2), tooLong(), store.change(BO, player => player.watchCount++)]);
  expect(results.map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'fulfilled', 'rejected', 'fulfilled']);
  expect([ANNA, BO].map(key => store.get(key).watchCount)).toEqual([3, 1]);
});

it('only one server can use a folder, until it ends or crashes', async () => {
  await store.change(ANNA, player => player.watchCount++);
  await store.close();
  const script = `const { PlayerStore } = await import(${JSON.stringify(import.meta.resolve('./PlayerStore.ts'))});
    await PlayerStore.open(${JSON.stringify(folder)});
    console.log('open');
    setInterval(() => {}, 1000);`;
  const other = spawn(process.execPath, ['--import', import.meta.resolve('tsx'), '--input-type=module', '--eval', script], { stdio: ['ignore', 'pipe', 'inherit'] });
  await once(other.stdout, 'data');
  await expect(PlayerStore.open(folder)).rejects.toThrow(`Another server is already using ${folder}`);
  other.kill('SIGKILL');
  await once(other, 'exit');
  store = await PlayerStore.open(folder);
  expect(store.get(ANNA).watchCount).toBe(1);
});

it("a process that was stopped while reading doesn't make the file grow for ever", async () => {
  const path = join(folder, 'players.mdb');
  const save = (updatetime: number) => store.change(ANNA, ({ modules }) => (modules['currencyInfo'] = { updatetime, data: 'x'.repeat(5000) }));
  await save(0);
  const script = `const { openDatabase } = await import(${JSON.stringify(import.meta.resolve('./playerDatabase.ts'))});
    openDatabase(${JSON.stringify(path)}).get('${ANNA}');
    process.kill(process.pid, 'SIGKILL');`;
  const reader = spawn(process.execPath, ['--import', import.meta.resolve('tsx'), '--input-type=module', '--eval', script], { stdio: 'inherit' });
  expect(await once(reader, 'exit')).toEqual([null, 'SIGKILL']);
  const before = (await stat(path)).size;
  for (let i = 1; i <= 100; i++) await save(i);
  expect((await stat(path)).size - before).toBeLessThan(500_000);
});

it('a repaired database is already private before the server opens it', async () => {
  await store.close();
  const path = join(folder, 'players.mdb');
  await rescuePlayers(path);
  expect((await stat(path)).mode & 0o777).toBe(0o600);
  store = await PlayerStore.open(folder);
});

const crowd = Array.from({ length: 40 }, (_, i) => PlayerStore.keyOf(`player ${i}`));

it.each<[string, least: number, most: number, (file: Buffer) => Buffer]>([
  ['the first pages are missing', 40, 40, file => file.fill(0, 0, 8192)],
  ['the end is missing', 1, 39, file => file.subarray(0, file.length * 0.6)],
  ['a record has another number of coins', 39, 39, file => file.fill('7', file.lastIndexOf('coins: 2') + 7, file.lastIndexOf('coins: 2') + 8)],
  ['the file is not a database', 0, 0, () => Buffer.from('hello\n'.repeat(2000))],
])('recovers all readable players from a damaged database: %s', async (_case, least, most, damage) => {
  for (const updatetime of [1, 2]) {
    const data = `coins: ${updatetime}`.padEnd(3000);
    await Promise.all(crowd.map(key => store.change(key, ({ modules }) => (modules['currencyInfo'] = { updatetime, data }))));
  }
  await store.close();
  const path = join(folder, 'players.mdb');
  await writeFile(path, damage(await readFile(path)));

  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  store = await PlayerStore.open(folder);
  expect(complaint).toHaveBeenCalledOnce();
  complaint.mockRestore();
  expect(await readdir(folder)).toContain('players.mdb.broken');
  const whole = crowd.filter(key => store.get(key).modules['currencyInfo']?.data.startsWith('coins: 2 ')).length;
  expect([whole >= least, whole <= most]).toEqual([true, true]);
  await Promise.all(crowd.map(key => store.change(key, player => player.watchCount++)));
  expect(crowd.every(key => store.get(key).watchCount === 1)).toBe(true);
});
