/** `cfg/dailySign.json` */
export interface DailySignRow {
  id: number;
  vip_name: string;
  vip_goodsID: number;
  vip_number: number;
  /** Empty: the goods' own picture. */
  alonePossessIcon: string;
}

/** `cfg/dailyTask.json` */
export interface DailyTaskRow {
  id: number;
  title: string;
  taskDesc: string;
  /** The profile's counter that it goes by. */
  typeField: string;
  relatedValue: number;
  dailyActivity: number;
}

/** `cfg/dailyTaskReward.json` */
export interface DailyTaskRewardRow {
  id: number;
  needActivation: number;
  goodsName: string;
  goodsID: number;
  goodsNum: number;
}

/** `cfg/bountyTask.json`: tasks that go by watched videos. */
export interface BountyTaskRow {
  id: number;
  /** 109 of the day, 201 of the week, 301 for good. */
  typeId: number;
  title: string;
  taskDesc: string;
  typeField: string;
  relatedValue: number;
  rewardId: number;
  rewardNum: number;
  gainPathway: string;
}

/** `cfg/bountyTaskReceivePhase.json` */
export interface BountyPhaseRow {
  id: number;
  bountyReceiveQuota: number;
}

/** One prize of `cfg/divinationPool.json` or `cfg/packagePools.json`. */
export interface PoolEntry {
  /** 105 stands for the chips of the day's star sign. */
  goodsID: number;
  goodsName: string;
  goodsNum: number;
  /** Weight among the pool's entries. */
  power: number;
}

/** `cfg/divination.json`: one turn of the card game. */
export interface DivinationRow {
  id: number;
  normalJackpot: number;
  /** The devil's chance is multiplied by it. */
  devilAppear: number;
}

/** `cfg/divinationPoolControl.json`: the odds that players are shown. They must be the true ones. */
export interface DivinationOddsRow {
  id: number;
  goodsName: string;
  /** A share of 1, as text. */
  chanceText_probability: string;
  chanceText_alternateName: string;
  chanceText_alternateProbability: string;
  drawNumLimit: number;
}

/** `cfg/divinationRoleDebris.json`: star signs and their chips. */
export interface StarSignRow {
  id: number;
  starSignName: string;
  /** Month and day, both ends included. */
  starStartDate: number[];
  starEndDate: number[];
  goodId: number;
  calendarIcon: string;
  imprintIcon: string;
  roleBrand: string;
}

/** `cfg/welfareProp.json`: the three brews. */
export interface BrewRow {
  id: number;
  name: string;
  jackpotId: number;
  /** Goods id and price. */
  expend: number[];
}

/** `cfg/playerLevel.json`: levels join without a gap. */
export interface PlayerLevelRow {
  id: number;
  /** From this experience on. */
  scoreSectionA: number;
  /** Up to, not including. */
  scoreSectionB: number;
  scoreSection: number[];
  intervalSpan: number;
  awardGoodId: number;
  awardGoodNum: number;
  /** For a rewarded video. */
  awardGoodId2: number;
  awardGoodNum2: number;
  releaseContentType: number;
  TypeDesc: string;
  param_1: number;
  icon: string;
}

/** `cfg/mastery.json`: grades of a character's mastery. */
export interface MasteryRow {
  id: number;
  scoreSectionA: number;
  scoreSectionB: number;
  leveIcon: string;
}

/** `cfg/popupWindow.json`: what is said before an advertisement. */
export interface PopupWindowRow {
  id: number;
  title: string;
  triggerCondition: string;
  content: string;
}
