import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { loader } from '../../engine/assets/Loader.ts';
import { Random } from '../../engine/core/random.ts';
import { storage } from '../../engine/host/storage.ts';
import type { TextStore } from '../../engine/host/textStore.ts';
import { freshEngine, pass, steps } from '../../engine/testing.ts';
import { clock } from '../../engine/time/clock.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { changePlatform } from '../../shell/platform/platform.ts';
import { ConfigMgr } from '../config/ConfigMgr.ts';
import { ConfigTables } from '../config/ConfigTables.ts';
import { NetRequest } from '../server/NetRequest.ts';
import { ServerData } from '../server/ServerData.ts';
import { UserData } from '../UserData.ts';
import { writeStored } from './readStored.ts';
import { fieldNames, storedFields, type FieldName } from './storedFields.ts';

const DAY = 24 * 3_600_000;
/** 2024-01-01 15:00 UTC: an hour before midnight in UTC+8. */
const EVENING = Date.UTC(2024, 0, 1, 15);

function fill(items: Record<string, string>): void {
  const map = new Map(Object.entries(items));
  const store: TextStore = {
    get length() { return map.size; },
    key: index => [...map.keys()][index] ?? null,
    getItem: key => map.get(key) ?? null,
    setItem: (key, value) => void map.set(key, value),
    removeItem: key => void map.delete(key),
  };
  storage.attach(store);
}

const player = (items: Record<string, string> = {}): UserData => {
  fill(items);
  const user = new UserData();
  user.init();
  return user;
};

beforeEach(async () => {
  freshEngine();
  changePlatform(undefined);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  ServerData.instance.serveTimestamp = 0;
  await loader.load(Object.values(ConfigTables));
  ConfigMgr.instance.init();
});

afterEach(() => vi.restoreAllMocks());

describe('what is stored', () => {
  it("is written at once in the right format, and read back with the field's type", () => {
    const heard = vi.fn();
    const user = player();
    EventMgr.instance.on(EventName.RefreshGold, {}, heard);
    user.gold = 120;
    user.canSign = false;
    user.addRoleSkin(100102);
    expect(storage.get('QLM4_gold')).toBe('120');
    expect(storage.get('QLM4_roleSkins')).toBe('[100102]');
    expect(storage.get('cacheTime')).toBe(String(Math.floor(clock.now())));
    expect(heard).toHaveBeenCalledOnce();
    const again = new UserData();
    again.init();
    expect([again.gold, again.canSign, again.roleSkins]).toEqual([120, false, [100102]]);
  });

  it('only loses damaged fields: 200 broken profiles keep everything readable', () => {
    const random = new Random(5);
    const rubbish = ['{', '[1,', 'undefined', 'NaN', 'null', '{"a":', '\u0000', 'x1', '[]]'];
    const good: Record<FieldName, unknown> = Object.fromEntries(fieldNames.map(name => [name, sample(storedFields[name].initial)])) as Record<FieldName, unknown>;
    for (let round = 0; round < 200; round++) {
      const broken = new Set(fieldNames.filter(() => random.next() < 0.3));
      const stored = Object.fromEntries(fieldNames.map(name => [`QLM4${name}`, broken.has(name) ? random.pick(rubbish)! : writeStored(good[name])]));
      const user = player(stored);
      // Trials of skins aren't kept after the page is closed.
      const kept = fieldNames.filter(name => !broken.has(name) && !name.startsWith('_curTry') && name !== '_headIconId');
      for (const name of kept) expect([name, user[name]]).toEqual([name, good[name]]);
      for (const name of broken) expect([name, sameKind(user[name], storedFields[name].initial)]).toEqual([name, true]);
    }
  });

  it.each([
    ['_props', '{"30101":"5","30102":1e999,"30103":null}', { 30101: 5 }],
    ['_roleSkins', '["100102",null,{}]', [100102]],
    ['_suitProps', '[]', ['', '', '']],
    ['_gold', '1e999', 0],
  ] as const)('impossible amounts and ids are dropped: %s from %s', (name, text, value) => {
    expect(player({ [`QLM4${name}`]: text })[name]).toEqual(value);
  });

  it.each([['0', 1], ['4', 1], ['abc', 1], ['3', 3]])('of three owned portraits, a stored choice of %s becomes %i', (text, icon) => {
    expect(player({ QLM4_headIconId: text, QLM4_roleSkins: '[100102,100202]', QLM4_monsterSkins: '[200102]' }).headIconId).toBe(icon);
  });

  it('only a new hider changes the selected hunter', () => {
    const chosenAfter = (choice: string) => {
      const user = player({ QLM4_headIconId: choice, QLM4_roleSkins: '[100102]', QLM4_monsterSkins: '[200102]' });
      user.addRoleSkin(100202);
      return user.headIconId;
    };
    expect([chosenAfter('1'), chosenAfter('2')]).toEqual([1, 3]);
  });
});

const sample = (initial: unknown): unknown =>
  typeof initial === 'number' ? 7 : typeof initial === 'boolean' ? !initial : typeof initial === 'string' ? 'text' : Array.isArray(initial) ? [3, 4, 5] : { 5: 6 };
const sameKind = (value: unknown, initial: unknown): boolean => initial === null || (typeof value === typeof initial && Array.isArray(value) === Array.isArray(initial));

describe('a new day', () => {
  it("begins once, at midnight in UTC+8 by the server's clock, and only resets daily values", async () => {
    const user = player();
    ServerData.instance.serveTimestamp = EVENING;
    expect(user.checkNewDay()).toBe(true);
    user.dailyHideTimes = 3;
    user.canSign = false;
    user.adddmoneyTaskRw(5);
    ServerData.instance.serveTimestamp = EVENING + 3_500_000;
    expect(user.checkNewDay()).toBe(false);
    ServerData.instance.serveTimestamp = EVENING + 3_700_000;
    await pass(31_000);
    expect([user.dailyHideTimes, user.dailyLogin, user.canSign, user.moneyTaskRw]).toEqual([0, 1, true, [5]]);
    expect(user.checkNewDay()).toBe(false);
  });

  it('begins even if the clock was years ahead before, but not twice if it went back a little', () => {
    const user = player();
    ServerData.instance.serveTimestamp = EVENING + 3000 * DAY;
    user.checkNewDay();
    user.addSign(1);
    ServerData.instance.serveTimestamp = EVENING;
    expect([user.checkNewDay(), user.canSign]).toEqual([true, true]);
    ServerData.instance.serveTimestamp = EVENING - DAY / 2;
    expect(user.checkNewDay()).toBe(false);
  });

  it("doesn't begin with the first time from the server, so that a new player can't claim today's rewards twice", () => {
    const user = player();
    user.addSign(1);
    ServerData.instance.serveTimestamp = EVENING;
    user.checkNewDay();
    expect(user.canSign).toBe(false);
  });

  it('begins with the first time from the server if the last claims were made on the day before', async () => {
    const user = player();
    user.addSign(1);
    await pass(20);
    await steps(1, DAY);
    NetRequest.synTimeData(clock.now());
    user.checkNewDay();
    expect([user.canSign, user.getSignDay()]).toEqual([true, 2]);
  });

  it("never begins without the server's time", () => {
    expect(player().checkNewDay()).toBe(false);
  });
});

it.each([[7 * DAY, ''], [7 * DAY - 1, 'token']])('a log-in that is %i ms old leaves the token "%s"', (age, token) => {
  fill({ QLM4_loginToken: 'token', QLM4_LastloginTokenDate: String(clock.now() - age) });
  new UserData().checkToken();
  expect(storage.get('QLM4_loginToken')).toBe(token);
});

it('looking at a skin that the player does not own sends nothing', async () => {
  const user = player();
  const sent = vi.fn();
  EventMgr.instance.on(ServerData.PROFILE_CHANGED, {}, sent);
  user.getFreeToPlayRoleLimitTime(100202);
  await steps(1);
  expect(sent).not.toHaveBeenCalled();
});

it('a free trial ends by itself, and a video does not shorten it', async () => {
  const user = player();
  expect(user.getFreeToPlayRoleLimitTime(100202)).toBe(-1);
  user.setFreeToPlayRoleLimitTime(100202, 180);
  user.resetTimeToThity(30_000);
  expect(user.getFreeToPlayRoleLimitTime(100202)).toBeCloseTo(212_000, -1);
  user.resetTimeToThity(180_001);
  await pass(212_100);
  expect(user.getFreeToPlayRoleLimitTime(100202)).toBe(-1);
});

it.each([[1, undefined], [5, 5], [12, 10], [-3, 3], [-12, 10], [0, undefined]])('a streak of %i has the difficulty of %s', (streak, series) => {
  const user = player();
  user.winOrLoseStreak = streak;
  expect(user.getDynamicDifficultyCfgByStreak()?.seriesNum).toBe(series);
});

describe('holdings', () => {
  it('numbers of goods are integers and never negative, and changes of passes are announced', () => {
    const heard = vi.fn();
    const user = player();
    EventMgr.instance.on(EventName.RefreshPass, {}, heard);
    user.addProp(50, 2.7);
    user.reduceProp(50, 5);
    expect(user.getprops(50)).toBe(0);
    expect(heard).toHaveBeenCalledTimes(2);
  });

  it('the sign-in continues by one day, once a day', () => {
    const user = player();
    expect(user.getSignDay()).toBe(1);
    user.addSign(1);
    user.addSign(2);
    expect([user._sign, user.canSign, user.getSignDay()]).toEqual([3, false, 1]);
    user.canSign = true;
    expect(user.getSignDay()).toBe(2);
  });

  it('carried props find the free slot', () => {
    const user = player();
    user.replaceSuitProps('30101', 0);
    expect([user.getEmptySuitPropIndex(), user.getEmptySuitPropIndex(1), user.hasSuitProp(30101)]).toEqual([1, 2, 1]);
    user.replaceSuitProps('30101_2', 1);
    expect([user.hasSuitProp('30101_2'), user.hasSuitProp('30101_3')]).toEqual([1, 0]);
  });

  it("a match increases the player's experience", () => {
    const user = player();
    user.playerExp = 30;
    expect(user.addPlayerExp()).toBe(60);
    expect([user.playerExp, user.playerLevel, user.playerMaxExp]).toEqual([90, 1, 100]);
  });

  it.each([
    ['half of the level', { playerLevel: 1, playerExp: 50, playerMaxExp: 100 }, 0.5],
    ['the last level', { playerLevel: 40, playerExp: 18_000, playerMaxExp: 999_999_999 }, 1],
  ])('the bar of the next level at %s', (_where, state, share) => {
    expect(Object.assign(player(), state).levelShare).toBe(share);
  });

  it('the least shown tips come first, and nothing is sent for them', async () => {
    const user = player();
    const sent = vi.fn();
    EventMgr.instance.on(ServerData.PROFILE_CHANGED, {}, sent);
    for (const index of [0, 1, 2]) user.setRandIndexTime(index, true);
    const shown = [user.getrand(), user.getrand(), user.getrand()];
    await steps(1);
    expect(shown.toSorted()).toEqual([0, 1, 2]);
    expect(sent).not.toHaveBeenCalled();
  });
});
