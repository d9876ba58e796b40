import { query } from '../engine/host/page.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ConfigTables } from '../services/config/ConfigTables.ts';
import type { UserData } from '../services/UserData.ts';

const MOST = 9_999_999;
/** More than fits into one slot of the backpack. */
const PILES = 1099;
/** Passes and potions, which have counters of their own. */
const COUNTED = [50, 30101, 30102, 30104, 30201];
const LONG_NAMES = 12;

/**
 * Gives the player the goods with the longest names, in the largest numbers, to check that all texts fit. Used with
 * `--rich`.
 */
export function enrich(user: UserData): void {
  if (query('rich') === null) return;
  Object.assign(user, { gold: MOST, diamond: MOST, playerLevel: 39, playerExp: 99_998, playerMaxExp: 99_999 });
  const longest = ConfigMgr.instance.list(ConfigTables.goods).sort((a, b) => b.goodsName.length - a.goodsName.length).slice(0, LONG_NAMES);
  for (const id of [...COUNTED, ...longest.map(goods => goods.id)]) user.addProp(id, PILES - user.getprops(id));
}
