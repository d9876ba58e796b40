import { random } from '../../engine/core/random.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ConfigTables } from '../../services/config/ConfigTables.ts';
import { CHIP_OF_THE_DAY } from '../../services/config/knownGoods.ts';
import type { PoolEntry } from '../../services/config/rows/rewards.ts';
import { choosePrizes } from '../../services/choosePrizes.ts';
import { IntRange } from '../../shell/numbers/chance.ts';
import { changeConstellationsChip } from './starSign.ts';

export interface ItemIdNum {
  id: number;
  num: number;
}

export interface Prize extends ItemIdNum {
  name: string;
}

/** What is on a card's face. */
export type CardFace = Prize | 'devil';

const setting = <Key extends 'prizeDrawMaxTimes' | 'prizeDrawRewardDrawTimes' | 'prizeDrawOpeningSafeTimes' | 'prizeDrawWipeOutDevilSafeTimes'>(key: Key) =>
  ConfigMgr.instance.getCfgValueByKey(ConfigTables.global, key)!;

/** The rules of the fortune game: four cards per turn. With each turn it becomes more likely that one of them is the devil. */
export class DivinationGame {
  /** The number of turns played. */
  drawTotal = 0;
  /** The devil's chance in percent. It grows with each turn. */
  numerator = 1;
  /** How many of the next turns are without a devil, after it has appeared. */
  devilSafeLeft = 0;
  /** The prizes so far. The player only gets them by stopping in time. */
  readonly itemObj: ItemIdNum[] = [];
  readonly prizeDrawMaxTimes = setting('prizeDrawMaxTimes');
  private readonly prizeDrawRewardDrawTimes = setting('prizeDrawRewardDrawTimes');
  private readonly prizeDrawWipeOutDevilSafeTimes = setting('prizeDrawWipeOutDevilSafeTimes');
  private readonly prizeDrawOpeningSafeTimes: number;

  constructor() {
    const [fewest = 0, most = 0] = setting('prizeDrawOpeningSafeTimes');
    this.prizeDrawOpeningSafeTimes = IntRange(fewest, most);
  }

  /** Whether a turn has golden cards: four prizes and no devil. */
  isBonus(turn: number): boolean {
    return turn % this.prizeDrawRewardDrawTimes === 0;
  }

  /** Plays a turn. Returns the chosen card first, then the others from left to right. */
  draw(): CardFace[] {
    this.drawTotal++;
    const { normalJackpot, devilAppear } = ConfigMgr.instance.getDivinationCfg()![this.drawTotal]!;
    this.numerator *= devilAppear;
    const isGold = this.isBonus(this.drawTotal);
    const luck = random.next() * 100;
    const prizes = choosePrizes(ConfigMgr.instance.getDivinationPoolCfg(normalJackpot)!, isGold ? 4 : 3).map(prizeOf);
    const isSafe = isGold || this.drawTotal <= this.prizeDrawOpeningSafeTimes || this.devilSafeLeft > 0;
    if (!isSafe && luck <= this.numerator) {
      this.numerator = 1;
      this.devilSafeLeft = this.prizeDrawWipeOutDevilSafeTimes;
      return ['devil', ...prizes];
    }
    this.checkIndex(prizes[0]!);
    if (isGold) return prizes;
    this.devilSafeLeft--;
    const cards: CardFace[] = prizes;
    cards.splice(random.int(1, prizes.length), 0, 'devil');
    return cards;
  }

  /** Adds a prize to the prizes so far. */
  checkIndex({ id, num }: ItemIdNum): void {
    const known = this.itemObj.find(item => item.id === id);
    if (known) known.num += num;
    else this.itemObj.push({ id, num });
  }
}

function prizeOf({ goodsID, goodsName, goodsNum }: PoolEntry): Prize {
  if (goodsID !== CHIP_OF_THE_DAY) return { id: goodsID, name: goodsName, num: goodsNum };
  const id = changeConstellationsChip().goodId;
  return { id, name: ConfigMgr.instance.getGoodsLogicNameById(id), num: goodsNum };
}
