import { mkdtemp, readdir, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it } from 'vitest';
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

  store.change(ANNA, ({ modules }) => (modules['currencyInfo'] = coins(900)));
  await store.close();
  store = await PlayerStore.open(folder);
  expect(store.get(ANNA).modules['currencyInfo']).toEqual(coins(900));
});

it('a change that fails takes nothing with it', async () => {
  store = await PlayerStore.open(folder);
  store.change(ANNA, ({ modules }) => (modules['currencyInfo'] = coins(500)));
  const fail = () =>
    store.change(ANNA, ({ modules }) => {
      modules['currencyInfo'] = coins(0);
      throw new Error('The disk is full.');
    });
  expect(fail).toThrow('full');
  store.change(ANNA, player => player.watchCount++);
  expect(store.get(ANNA)).toMatchObject({ modules: { currencyInfo: coins(500) }, watchCount: 1 });
});
