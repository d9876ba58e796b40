import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { storage } from '../src/engine/host/storage.ts';
import { freshEngine } from '../src/engine/testing.ts';
import { breathe } from '../src/engine/time/breathe.ts';
import { ServerData } from '../src/services/server/ServerData.ts';
import type { UserData } from '../src/services/UserData.ts';
import { changePlatform } from '../src/shell/platform/platform.ts';
import { PlatformType } from '../src/shell/platform/PlatformType.ts';
import { exchanged, MemoryStore, openPage, TestServer } from './testing.ts';

const CHIP = 10020201;
const SKIN = 100202;
const POTION = 30101;
const DAY_MS = 24 * 3_600_000;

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
  await breathe();
  storage.attach(device);
  const user = await openPage();
  await exchanged();
  return user;
}

const holdings = (user: UserData): unknown => ({ coins: user.gold, chips: user.getprops(CHIP), potions: user.getprops(POTION), skins: [...user.roleSkins].sort(), worn: user.curSkin });

const earn = (user: UserData): void => void (user.gold += 300);
const buySkin = (user: UserData): void => {
  user.reduceProp(CHIP, 60);
  user.addRoleSkin(SKIN);
};
const buyPotion = (user: UserData): void => {
  user.gold -= 5000;
  user.addProp(POTION, 1);
};
const signIn = (user: UserData): void => {
  user.addSign(1);
  user.gold += 100;
};

/** A phone and a tablet of the same player, who has 6,000 coins and 100 chips. */
async function devices(): Promise<[phone: MemoryStore, tablet: MemoryStore]> {
  const [phone, tablet] = [new MemoryStore(), new MemoryStore()];
  for (const device of [phone, tablet]) device.setItem('_serveAccountId', 'both');
  const user = await open(phone);
  user.gold = 6000;
  user.addProp(CHIP, 100);
  await open(phone);
  await open(tablet);
  return [phone, tablet];
}

describe('if the phone is closed before it has sent what the player did, and the tablet is used next', () => {
  const before = { coins: 6000, chips: 100, potions: 0, skins: [], worn: 100102 };
  it.each<[string, string, (user: UserData) => void, (user: UserData) => void, object]>([
    ['buying a skin', 'putting on another one', buySkin, user => (user.curSkin = 100302), { chips: 40, skins: [SKIN], worn: 100302 }],
    ['buying a potion', 'earning coins', buyPotion, earn, { coins: 1300, potions: 1 }],
    ['earning coins', 'buying a potion and a skin', earn, user => (buyPotion(user), buySkin(user)), { coins: 1300, potions: 1, chips: 40, skins: [SKIN] }],
    ['buying a skin', 'buying the same one, which is paid once,', buySkin, buySkin, { chips: 40, skins: [SKIN] }],
    ['spending coins', 'spending the same ones, which only buy one potion,', buyPotion, buyPotion, { coins: 1000, potions: 1 }],
    ['signing in', 'signing in again, which pays once,', signIn, signIn, { coins: 6100 }],
  ])('%s there and %s here count on both', async (_phone, _tablet, onPhone, onTablet, after) => {
    const [phone, tablet] = await devices();
    onPhone(await open(phone));
    onTablet(await open(tablet));
    const all = { ...before, ...after };
    await open(tablet);
    expect(holdings(await open(phone))).toEqual(all);
    expect(holdings(await open(tablet))).toEqual(all);
  });
});

it('pays a daily reward once, even if the phone sends it on the next day', async () => {
  const [phone, tablet] = await devices();
  const claim = (user: UserData): void => {
    user.adddailyTaksExpRw(1);
    user.gold += 70;
  };
  claim(await open(phone));
  claim(await open(tablet));
  await exchanged();
  server.ahead = 24 * 3_600_000;
  await open(tablet);
  expect(holdings(await open(phone))).toMatchObject({ coins: 6070 });
});

it('pays the sign-ins of two days, even if the phone sends the first one after the second, and the next gift is still to come', async () => {
  const [phone, tablet] = await devices();
  signIn(await open(phone));
  server.ahead = 24 * 3_600_000;
  signIn(await open(tablet));
  await exchanged();
  const user = await open(phone);
  expect([user.gold, user.canSign]).toEqual([6200, false]);
  server.ahead *= 2;
  expect((await open(phone)).getSignDay()).toBe(2);
});

it('skips no gift of the sign-in if the phone sends those of three days late, and the second day was already paid on the tablet', async () => {
  const [phone, tablet] = await devices();
  const user = await open(phone);
  const line = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('no line'));
  for (const gift of [1, 2, 3]) {
    user.addSign(gift);
    user.gold += 100;
    await breathe();
    ServerData.instance.serveTimestamp += DAY_MS;
    user.checkNewDay();
  }
  line.mockRestore();
  server.ahead = DAY_MS;
  signIn(await open(tablet));
  await exchanged();
  server.ahead = 3 * DAY_MS;
  const later = await open(phone);
  expect([later.gold, [1, 2, 3].map(gift => later.isSign(gift)), later.getSignDay()]).toEqual([6300, [true, false, true], 2]);
});

it('keeps the rewards of hundreds of matches that the phone played offline, although its sign-in counts only once', async () => {
  const [phone, tablet] = await devices();
  const user = await open(phone);
  const line = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('no line'));
  signIn(user);
  for (let match = 0; match < 300; match++) {
    await breathe();
    user.gold += 10;
  }
  await breathe();
  line.mockRestore();
  signIn(await open(tablet));
  await open(tablet);
  expect(holdings(await open(phone))).toMatchObject({ coins: 9100 });
});

it('keeps what was bought on the tablet if the phone was only opened since', async () => {
  const [phone, tablet] = await devices();
  buyPotion(await open(tablet));
  await exchanged();
  await open(phone);
  expect(holdings(await open(tablet))).toMatchObject({ coins: 1000, potions: 1 });
});

it('shows the earlier profile on the phone, and never a part of the new one, if the tablet could only send a part', async () => {
  const [phone, tablet] = await devices();
  buyPotion(await open(tablet));
  const { fetch } = globalThis;
  let requests = 0;
  // Log-in, download and the first module get through.
  const line = vi.spyOn(globalThis, 'fetch').mockImplementation((...request) => (++requests > 3 ? Promise.reject(new TypeError('no line')) : fetch(...request)));
  await open(tablet);
  expect(requests).toBeGreaterThanOrEqual(9);
  line.mockRestore();
  expect(holdings(await open(phone))).toMatchObject({ coins: 6000, potions: 0 });
  expect(holdings(await open(tablet))).toMatchObject({ coins: 1000, potions: 1 });
});
