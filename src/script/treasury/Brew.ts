import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { COINS } from '../../services/config/knownGoods.ts';
import type { PoolEntry } from '../../services/config/rows/rewards.ts';
import { choosePrizes } from '../../services/choosePrizes.ts';
import { UserData } from '../../services/UserData.ts';

/** One of the random draws that the treasury sells, with its price and its pool of prizes. */
export class Brew {
  readonly price: number;
  private readonly purse: 'gold' | 'diamond';
  private readonly pool: readonly PoolEntry[];

  constructor(jackpotId: number) {
    const row = Object.values(ConfigMgr.instance.getWelfarePropcfg() ?? {}).find(each => each.jackpotId === jackpotId);
    const [currency, price = Infinity] = row?.expend ?? [];
    this.price = price;
    this.purse = currency === COINS ? 'gold' : 'diamond';
    this.pool = ConfigMgr.instance.getPackagePoolsCfg()?.[jackpotId] ?? [];
  }

  get isAffordable(): boolean {
    return UserData.instance[this.purse] >= this.price;
  }

  /** Draws a prize and returns its goods id. */
  draw(): number {
    return choosePrizes(this.pool, 1)[0]!.goodsID;
  }

  pay(): void {
    UserData.instance[this.purse] -= this.price;
  }

  /** The list of chances that players can read: a line for each prize. */
  get odds(): string[] {
    const whole = this.pool.reduce((sum, { power }) => sum + power, 0);
    return this.pool.map(({ goodsName, power }) => `${goodsName}${Math.trunc((power / whole) * 100)}%`);
  }
}
