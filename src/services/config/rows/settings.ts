/** One row of a table of settings. */
export interface Setting<Value = unknown> {
  key: string;
  value: Value;
}

/** A settings table: its rows by name. */
export type Settings<Values> = { [Name in keyof Values]: Setting<Values[Name]> };

/**
 * `cfg/global.json`. Pairs are a minimum and a maximum. `speedRateRange_*` are distances per frame, which are negative,
 * from slow to fast.
 */
export interface GlobalSettings {
  basicExpPerGame: number;
  speedRateRange_roleWalk: number[];
  actionRateRange_roleWalk: number[];
  speedRateRange_roleSneak: number[];
  actionRateRange_roleSneak: number[];
  speedRateRange_monsterWalk: number[];
  actionRateRange_monsterWalk: number[];
  speedRateRange_monsterRun: number[];
  actionRateRange_monsterRun: number[];
  speedRateRange_puppetWalk: number[];
  actionRateRange_puppetWalk: number[];
  speedRateRange_roleCrawl: number[];
  actionRateRange_roleCrawl: number[];
  /** The levels of the AI hiders. Each entry is used for at most one hider, so there must be at least four. */
  aiDecryptIDList_hideMode: number[];
  /** Degrees. */
  horizontalRotationRangeOfCameraInSafeBox: number[];
  soundParam_b: number;
  /** Crystals of a match. */
  createOrganRoomNumList_total: number;
  /** How many of them are on the first floor. One of these numbers is chosen at random. */
  createOrganRoomNumList_firstFloor: number[];
  roomIDList_firstFloor: number[];
  roomIDList_secondFloor: number[];
  novice_hidePointName: string;
  /** Pairs of goods id and count. */
  noviceGuidanceComplete: number[][];
  /** Seconds. */
  safeBoxStayTime_default: number;
  /** Distance, and full angle in degrees. */
  fieldOfVisionInSafeBox: number[];
  fieldOfVisionInSafeBoxForPlayer: number[];
  aiDrinkMedichineLimit: number[];
  digitSpeedRatio: number;
  bossExpendTrafficPermit: number;
  noviceGuide_roleExperience: number[];
  hiderDimensionsNoun: string[];
  hunterDimensionsNoun: string[];
  hiderDimensionsNounExplain: string[];
  hunterDimensionsNounExplain: string[];
  account_coinsBasic: number;
  account_coinsWin: number;
  prizeDrawMaxTimes: number;
  prizeDrawRewardDrawTimes: number;
  prizeDrawOpeningSafeTimes: number[];
  prizeDrawWipeOutDevilSafeTimes: number;
}

/** `cfg/organ.json`: crystals and their timing game, conversion and towing. "PaceValue" columns are shares of a full crystal. */
export interface OrganSettings {
  /** Energy that a conversion drains. */
  length_senseLoss: number;
  /**
   * The shares for a perfect hit, by the number of perfect hits in a row. The last entry also applies to all further
   * ones.
   */
  optimumAreaPaceValue: number[];
  /** The shares for a miss, by the number of misses in a row. */
  defectiveAreaPaceValue: number[];
  novice_optimumAreaPaceValue: number[];
  novice_defectiveAreaPaceValue: number[];
  cutOffDistance_traction: number;
  /** The needle's initial speed, in degrees per second. */
  sliderInitPalstance: number;
  /** The needle's acceleration, in degrees per second squared. */
  sliderAccelPalstance: number;
  /** The needle's maximum speed, in degrees per second. */
  sliderMaxPalstance: number;
  /** Milliseconds. */
  shineTimeStamp: number;
  shineTimes: number;
  /** The size of the perfect zone in degrees, by the number of perfect hits in a row. */
  perfectTimesModifyOptimumAreaPalstance: number[];
  novice_perfectTimesModifyOptimumAreaPalstance: number[];
  novice_organInitPaceValue: number;
}

/**
 * `cfg/hidePunishment.json`: what happens to a hider who stays hidden too long. Start times are shares of its breath, all
 * others seconds.
 */
export interface HidePunishmentSettings {
  hintStartTime_1: number;
  hintText_1: string;
  hintContinueTime_1: number;
  hintStartTime_2: number;
  hintText_2: string;
  hintContinueTime_2: number;
  hintStartTime_3: number;
  hintText_3: string;
  hintContinueTime_3: number;
}

/** `cfg/deedDecision.json`: thresholds for the random character of AI hiders. */
export interface DeedDecisionSettings {
  specificRollSection: number[];
  courage_fleeRisk_break: number;
  courage_endHiding: number;
  cooperation_rescue: number;
}

/** `cfg/business-global.json`: pairs of goods id and count. */
export interface ShareRewardSettings {
  addDesktopAward: number[][];
  addCollectAward: number[][];
}
