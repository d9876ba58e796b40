import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { storage } from '../src/engine/host/storage.ts';
import { freshEngine, pass } from '../src/engine/testing.ts';
import type { UserData } from '../src/services/UserData.ts';
import { changePlatform } from '../src/shell/platform/platform.ts';
import { PlatformType } from '../src/shell/platform/PlatformType.ts';
import { MemoryStore, openPage, settle, TestServer } from './testing.ts';

const CHIP = 10020201;
const SKIN = 100202;
const POTION = 30101;

let server: TestServer;

beforeEach(async () => {
  freshEngine();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  changePlatform({ platType: PlatformType.None });
  server = await TestServer.open();
});
afterEach(async () => {
  vi.restoreAllMocks();
  await server.close();
});

/** Opens the game on a device and waits until everything has been sent. */
async function open(device: MemoryStore): Promise<UserData> {
  storage.attach(device);
  const sent = vi.spyOn(globalThis, 'fetch');
  const user = await openPage();
  await pass(100);
  await settle(() => sent.mock.settledResults.every(({ type }) => type !== 'incomplete'));
  sent.mockRestore();
  return user;
}

const holdings = (user: UserData): unknown => ({ coins: user.gold, chips: user.getprops(CHIP), potions: user.getprops(POTION), skins: [...user.roleSkins], worn: user.curSkin });

const buySkin = (user: UserData): void => {
  user.reduceProp(CHIP, 60);
  user.addRoleSkin(SKIN);
};
const buyPotion = (user: UserData): void => {
  user.gold -= 5000;
  user.addProp(POTION, 1);
};

it.each<[string, string, (user: UserData) => void, (user: UserData) => void]>([
  ['buys a skin', 'puts on another one', buySkin, user => (user.curSkin = 100302)],
  ['buys a skin', 'wins a potion', buySkin, user => user.addProp(POTION, 1)],
  ['buys a potion', 'earns coins', buyPotion, user => (user.gold += 300)],
  ['earns coins', 'buys a potion and a skin', user => (user.gold += 1000), user => (buyPotion(user), buySkin(user))],
])('if a player %s on the phone and %s on the tablet, both get the complete profile of the last device', async (_phone, _tablet, onPhone, onTablet) => {
  const [phone, tablet] = [new MemoryStore(), new MemoryStore()];
  for (const device of [phone, tablet]) device.setItem('_serveAccountId', 'both');
  const user = await open(phone);
  user.gold = 6000;
  user.addProp(CHIP, 100);
  await open(phone);
  await open(tablet);
  onPhone(await open(phone));
  onTablet(await open(tablet));
  const last = holdings(await open(tablet));
  expect(holdings(await open(phone))).toEqual(last);
  expect(holdings(await open(tablet))).toEqual(last);
});

it('keeps what was bought on the tablet if the phone was only opened since', async () => {
  const [phone, tablet] = [new MemoryStore(), new MemoryStore()];
  for (const device of [phone, tablet]) device.setItem('_serveAccountId', 'both');
  const user = await open(phone);
  user.gold = 6000;
  await open(phone);
  buyPotion(await open(tablet));
  await open(phone);
  expect(holdings(await open(tablet))).toMatchObject({ coins: 1000, potions: 1 });
});

it('keeps the complete profile if the other device has sent only a part', async () => {
  const [phone, tablet] = [new MemoryStore(), new MemoryStore()];
  for (const device of [phone, tablet]) device.setItem('_serveAccountId', 'both');
  const user = await open(phone);
  user.gold = 6000;
  await open(phone);
  buyPotion(await open(tablet));
  const { fetch } = globalThis;
  let requests = 0;
  // Log-in, download and the first module get through.
  const line = vi.spyOn(globalThis, 'fetch').mockImplementation((...request) => (++requests > 3 ? Promise.reject(new TypeError('no line')) : fetch(...request)));
  storage.attach(tablet);
  await openPage();
  await settle(() => requests >= 9);
  line.mockRestore();
  expect(holdings(await open(phone))).toMatchObject({ coins: 6000, potions: 0 });
});
