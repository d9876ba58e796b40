import { mkdtemp, readdir, rm, stat, truncate, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { PlayerStore } from './PlayerStore.ts';

const [ANNA, BO, CAI] = ['anna', 'bo', 'cai'].map(PlayerStore.keyOf) as [string, string, string];
const coins = (count: number) => ({ updatetime: count, data: `{"_gold":${count}}` });

let folder: string;
let store: PlayerStore;

beforeEach(async () => void (folder = await mkdtemp(join(tmpdir(), 'quillmarsh-'))));
afterEach(async () => {
  await store.close();
  await rm(folder, { recursive: true });
});

it('takes over the files of players once, with all that can be read in them', async () => {
  await writeFile(join(folder, `${ANNA}.json`), JSON.stringify({ userid: 7, modules: { currencyInfo: coins(500), itemInfo: null }, watchCount: 2 }));
  await writeFile(join(folder, `${BO}.json`), '{}');
  await writeFile(join(folder, `${CAI}.json`), '{"userid":');
  store = await PlayerStore.open(folder);
  expect(store.get(ANNA)).toEqual({ userid: 7, modules: { currencyInfo: coins(500) }, watchCount: 2 });
  for (const key of [BO, CAI]) expect(store.get(key)).toMatchObject({ modules: {}, watchCount: 0 });
  expect(await readdir(folder)).toEqual(expect.arrayContaining([`${ANNA}.json.moved`, `${CAI}.json.broken`]));

  await store.change(ANNA, ({ modules }) => (modules['currencyInfo'] = coins(900)));
  await store.close();
  store = await PlayerStore.open(folder);
  expect(store.get(ANNA).modules['currencyInfo']).toEqual(coins(900));
});

it('a change that fails takes nothing with it', async () => {
  store = await PlayerStore.open(folder);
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

it('changes that come together are all there, but for the one that fails', async () => {
  store = await PlayerStore.open(folder);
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

it('keeps a database aside that has lost its end, and takes players anew', async () => {
  store = await PlayerStore.open(folder);
  const data = 'x'.repeat(20_000);
  await store.change(ANNA, ({ modules }) => (modules['itemInfo'] = { updatetime: 1, data }));
  await store.close();
  const file = join(folder, 'players.mdb');
  await truncate(file, (await stat(file)).size / 2);
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  store = await PlayerStore.open(folder);
  expect(complaint).toHaveBeenCalledOnce();
  complaint.mockRestore();
  expect(await readdir(folder)).toContain('players.mdb.broken');
  await store.change(ANNA, player => player.watchCount++);
  expect(store.get(ANNA)).toMatchObject({ modules: {}, watchCount: 1 });
});
