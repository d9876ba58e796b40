/**
 * `cfg/goods.json`: everything that a player can own or be given.
 * Ids follow from each other: skin 100102, its chips 10010201, its trial card 100102001.
 */
export interface GoodsRow {
  id: number;
  /** A skin, its chips and its trial card have the same name: that of the skin, a space, and the character's. */
  goodsName: string;
  /** The name with its kind at the end. */
  goodsLogicName: string;
  /** Determines the folder of its picture, and where the profile stores it. */
  goodType: number;
  quality: number;
  goodsDescription: string;
  peripheryIcon: string;
  /** Worth in soul crystals. */
  diamondPrice: number;
  coinPrice: number;
  chipPrice: number;
  ifSell: boolean;
  /** What the player gets for selling one: pairs of goods id and count. */
  recycleGain: number[][];
  /** What the player gets instead of a skin that is already owned. */
  repeatGainDecomposeToId: number[];
  /** Group of `cfg/backpack.json`; 0: not in the backpack. */
  backpackSort: number;
  orderInBackpack: number;
  upperStackingLimit: number;
  jumpToUI: string[];
  initSkin: number;
  ifLimit: number;
  probationCardId: number[];
  /** The texts for the ways to get it. */
  gainWayText: string[];
  /** The screens for the ways to get it, in the same order as `gainWayText`. */
  gainPathway: string[];
  gainWaySignImg: string[];
}

/** `cfg/prop.json`: items that can be used in a match. */
export interface PropRow {
  id: number;
  name: string;
  /** 1 element orb, 2 potion, 3 relic, 4 artifact. */
  type: number;
  /** 0: can't be used. */
  skillID: number;
  propIcon: string;
  peripheralSound: string;
  model: string;
  propGameingNum: number;
}

/** `cfg/probation.json`: trials of skins, by trial card. */
export interface ProbationRow {
  id: number;
  name: string;
  tryRange: number;
  /** The length of the trial in seconds. */
  timingTry: number;
  value: number[];
}

/** `cfg/skinChips.json` */
export interface SkinChipsRow {
  id: number;
  /** Despite the name, this is the skin that the chips can be exchanged for. */
  roleID: number;
  exchangeNum: number;
}

/** `cfg/mall.json` */
export interface MallEntry {
  type: number;
  label: string;
  goodId: number;
  skinChipsId: number;
  showChipsNumGainRange: number[];
  probabilityDistributionForNum: number[];
}
