import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { COINS, HIDER_SKIN, HUNTER_SKIN, JETTONS, SKIN_CHIPS, SOUL_CRYSTALS } from '../../services/config/knownGoods.ts';
import type { GoodsRow } from '../../services/config/rows/goods.ts';
import { UserData } from '../../services/UserData.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { RandomNum } from '../../shell/numbers/chance.ts';
import type { RewardEntry } from './RewardEntry.ts';

const CLOVERS = [14, 15];
const SOUNDING_BOXES = [901001, 901002, 901003];

const BALANCES: Record<number, 'gold' | 'diamond' | 'jetton'> = { [COINS]: 'gold', [SOUL_CRYSTALS]: 'diamond', [JETTONS]: 'jetton' };

/** The kinds of rewards that have a sound of their own. */
const KINDS = ['gold', 'diamond', 'jetton', 'box', 'chip', 'trial', 'prop', 'pass', 'clover'] as const;
type Kind = (typeof KINDS)[number];

const SOUNDS: Record<Exclude<Kind, 'prop'>, string> = {
  gold: 'rewardMoney',
  diamond: 'rewardCrystal',
  jetton: 'rewardChip',
  box: 'treasureChest',
  chip: 'rewardPiece',
  trial: 'rewardTrial',
  pass: 'rewardPass',
  clover: 'dropClover',
};
const KIND_OF_TYPE: Record<number, Kind> = { 901: 'trial', [SKIN_CHIPS]: 'chip', 103: 'pass', 402: 'prop' };

export interface Credited {
  /** What the player really got, in the order of the list. A skin that was already owned is replaced by money. */
  shown: RewardEntry[];
  /** The id of the last new skin; −1: none. */
  roleid: number;
  /** The sound of each kind of reward in the list. */
  sounds: Map<Kind, string>;
}

/** Credits a list of rewards to the player, all at once. */
export function creditRewards(arr: readonly RewardEntry[]): Credited {
  const credited: Credited = { shown: [], roleid: -1, sounds: new Map() };
  for (const entry of arr) credited.shown.push(creditOne(entry, credited));
  return credited;
}

function creditOne(entry: RewardEntry, credited: Credited): RewardEntry {
  const user = UserData.instance;
  const id = Number(entry.id);
  const balance = BALANCES[id];
  if (balance) {
    user[balance] += entry.num;
    credited.sounds.set(balance, SOUNDS[balance]);
    return entry;
  }
  const goods = ConfigMgr.instance.getGoodsCfgById(id);
  if (!goods) return entry;
  if (goods.goodType === HIDER_SKIN || goods.goodType === HUNTER_SKIN) return creditSkin(entry, goods, credited);
  const kind = kindOf(goods);
  if (kind) credited.sounds.set(kind, kind === 'prop' ? (ConfigMgr.instance.getPropCfgById(id)?.peripheralSound ?? '') : SOUNDS[kind]);
  user.addProp(id, entry.num);
  if (id === GameConst.zhanbuchangeOne || id === GameConst.zhanbuchangeTwo) user.changehasFull(id);
  return entry;
}

/** If the skin is already owned, credits the substitute that its row names. */
function creditSkin(entry: RewardEntry, goods: GoodsRow, credited: Credited): RewardEntry {
  const user = UserData.instance;
  if (!user.hasSkin(goods.id)) {
    if (goods.goodType === HIDER_SKIN) user.addRoleSkin(goods.id);
    else user.addMonsterSkin(goods.id);
    credited.roleid = goods.id;
    return entry;
  }
  const isCoins = goods.repeatGainDecomposeToId[0] === COINS;
  const worth = { id: isCoins ? COINS : SOUL_CRYSTALS, num: isCoins ? goods.coinPrice : goods.diamondPrice };
  user[isCoins ? 'gold' : 'diamond'] += worth.num;
  return { ...entry, ...worth };
}

function kindOf({ id, goodType }: GoodsRow): Kind | undefined {
  if (CLOVERS.includes(id)) return 'clover';
  return SOUNDING_BOXES.includes(id) ? 'box' : KIND_OF_TYPE[goodType];
}

/** Chooses one of the rewards' sounds at random, or the common one if there is none. */
export function chooseSound({ sounds }: Credited): string {
  const earned = KINDS.flatMap(kind => sounds.get(kind) ?? []);
  return earned[RandomNum(0, earned.length - 1)] ?? 'promptReward';
}
