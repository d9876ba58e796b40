/** `cfg/dailySign.json` */
export interface DailySignRow {
  id: number;
  vip_name: string;
  vip_goodsID: number;
  vip_number: number;
  /** If it's empty, the picture of the goods is shown. */
  alonePossessIcon: string;
}

/** `cfg/dailyTask.json` */
export interface DailyTaskRow {
  id: number;
  title: string;
  taskDesc: string;
  /** The counter in the profile that measures the progress. */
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

/** `cfg/bountyTask.json`: tasks that count rewarded videos. */
export interface BountyTaskRow {
  id: number;
  /** 109: daily; 201: weekly; 301: never reset. */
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

/** A prize in `cfg/divinationPool.json` or `cfg/packagePools.json`. */
export interface PoolEntry {
  /** 105 stands for the chips of the day's star sign. */
  goodsID: number;
  goodsName: string;
  goodsNum: number;
  /** The prize's weight in the random draw. */
  power: number;
}

/** `cfg/divination.json`: one turn of the card game. */
export interface DivinationRow {
  id: number;
  normalJackpot: number;
  /** A factor on the probability that the devil appears. */
  devilAppear: number;
}

/** `cfg/divinationPoolControl.json`: the probabilities that players can read. They must match the real ones. */
export interface DivinationOddsRow {
  id: number;
  goodsName: string;
  /** A number from 0 to 1, as text. */
  chanceText_probability: string;
  chanceText_alternateName: string;
  chanceText_alternateProbability: string;
  drawNumLimit: number;
}

/** `cfg/divinationRoleDebris.json`: star signs and their chips. */
export interface StarSignRow {
  id: number;
  starSignName: string;
  /** The month and day on which the sign begins. */
  starStartDate: number[];
  /** The month and day on which the sign ends, included. */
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

/** `cfg/playerLevel.json`. Each level begins where the previous one ends. */
export interface PlayerLevelRow {
  id: number;
  /** Lowest experience, included. */
  scoreSectionA: number;
  /** Highest experience, not included. */
  scoreSectionB: number;
  scoreSection: number[];
  intervalSpan: number;
  awardGoodId: number;
  awardGoodNum: number;
  /** The second reward, for a rewarded video. */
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

/** `cfg/popupWindow.json`: the notices before advertisements. */
export interface PopupWindowRow {
  id: number;
  title: string;
  triggerCondition: string;
  content: string;
}
