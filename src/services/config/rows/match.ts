/** `cfg/mode.json`: 1 is a hider match, 2 a hunter match. */
export interface ModeRow {
  id: number;
  modeName: string;
  aiRoleNum: number;
  aiCrittersNum: number;
  aiBossNum: number;
  sceneID: number[];
  gameTime: number;
  startOrganNum: number;
  organUnlockNum: number;
  organMaintenanceNum: number;
  gatherGemNumber: number;
  TreasureBoxNum: number;
  PropBoxNum: number;
  treasureChest: number;
  propsBox: number;
  startCountdown: number;
}

/** `cfg/level.json` */
export interface LevelRow {
  id: number;
  aiManagementID: number;
}

/** `cfg/aiManagement.json`: the skins that AI players draw from. */
export interface AiManagementRow {
  id: number;
  skinRoleID: number[];
  skinBossID: number[];
}

/** `cfg/ai_decrypt.json`: how well an AI hider of a level works a crystal. */
export interface AiDecryptRow {
  id: number;
  /** Seconds between two tries, least and most. */
  pressDownTimeInterval: number[];
  /** Chance of a perfect hit while the crystal is in its first quarter, and so on. */
  optimumOdds_crashRate1: number;
  optimumOdds_crashRate2: number;
  optimumOdds_crashRate3: number;
  optimumOdds_crashRate4: number;
}

/** `cfg/enmityTrigger.json`: how much one sense adds to a hunter's aggro. */
export interface EnmityTriggerRow {
  id: number;
  enmityMax: number;
  /** Milliseconds until it has faded. */
  attenuationTime: number;
  coeffi_1: number;
  coeffi_2: number;
  coeffi_3: number;
  coeffi_4: number;
  coeffi_5: number;
}

/** `cfg/dynamicDifficulty.json`: what changes after a row of wins (list 1) or losses (list 2). Changes are added to 1. */
export interface DynamicDifficultyRow {
  records: string;
  /** The length of the row from which this applies. */
  seriesNum: number;
  hatredDistanceChange_visual: number;
  hatredAngleChange_visual: number;
  hatredDistanceChange_hear: number;
  preAttackDistanceRangeMultiplier: number[];
  preAttackAngleRangeMultiplier: number[];
  startToFleeDelayTime_hideMode: number[];
  startToFleeDelayTime_boosMode: number[];
  aiIDSet: number[];
  /** Seconds that an AI hider stays hidden. */
  safeBoxStayTime: number;
}

/** `cfg/nickname.json`: names of AI players. */
export interface NicknameRow {
  id: number;
  nickname: string;
}

/** `cfg/annunciation.json`: what is announced across the match. */
export interface AnnunciationRow {
  id: number;
  content: string;
}

/** `cfg/loadingTips.json` */
export interface LoadingTip {
  text: string;
}

/** `cfg/accountScore.json`: how one achievement of a match becomes points. */
export interface AccountScoreRow {
  id: number;
  /** 1 looked up in two lists, 2 a formula, 3 a threshold. */
  countType: number;
  /** 0: no limit. */
  scoreTopLimit: number;
  weightMultiplier: number;
  coefficient_1: number | number[];
  coefficient_2: number | number[];
  coefficient_3: number;
  coefficient_4: number;
  coefficient_5: number;
  coefficient_6: number;
}

/** `cfg/accountGrade.json`: hiders 101 to 106, hunters 201 to 206. */
export interface AccountGradeRow {
  id: number;
  gradeIcon: string;
  /** Both ends belong to the grade. */
  scoreSection: number[];
  deturCoins: number;
  deturMastery: number;
  extraRewardId: number;
  extraRewardNum: number;
}

/** `cfg/badge.json` */
export interface BadgeRow {
  id: number;
  /** 1 a title, 2 a hider's badge, 3 a hunter's. */
  object: number;
  type: number;
  badgeText: string;
  badgeIcon: string;
  param_1: number | number[];
  gainLimitNum: number;
}
