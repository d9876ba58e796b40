import { beforeAll, beforeEach, expect, it } from 'vitest';
import { freshEngine } from '../../engine/testing.ts';
import { UserData } from '../../services/UserData.ts';
import { loadTables } from '../../world/testing.ts';
import { creditRewards } from './creditRewards.ts';

const user = UserData.instance;

beforeAll(loadTables);
beforeEach(() => freshEngine());

it('a skin that is won twice is credited once, and paid out the second time', () => {
  user.roleSkins = [];
  const { gold } = user;
  const { shown, roleid } = creditRewards([{ id: 100102, num: 1 }, { id: 30101, num: 2 }, { id: 100102, num: 1 }]);
  expect(shown).toEqual([{ id: 100102, num: 1 }, { id: 30101, num: 2 }, { id: 1, num: 300_000 }]);
  expect([user.roleSkins, user.gold - gold, roleid]).toEqual([[100102], 300_000, 100102]);
});

it.each([11, 13, 14, 51, 50, 901001])('the displayed rewards are credited: goods %i', id => {
  const before = user.getprops(id);
  creditRewards([{ id, num: 3 }]);
  expect(user.getprops(id)).toBe(before + 3);
});
