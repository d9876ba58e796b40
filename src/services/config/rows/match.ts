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

/** `cfg/ai_decrypt.json`: how good AI hiders of each level are at crystals. */
export interface AiDecryptRow {
  id: number;
  /** Shortest and longest time between two tries, in seconds. */
  pressDownTimeInterval: number[];
  /** The probability of a perfect hit during the crystal's first quarter. The next columns are for the other quarters. */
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

/** `cfg/dynamicDifficulty.json`: changes after several wins (list 1) or losses (list 2) in a row. They're added to a factor of 1. */
export interface DynamicDifficultyRow {
  records: string;
  /** The number of wins or losses in a row from which the row applies. */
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

/** `cfg/annunciation.json`: announcements during a match. */
export interface AnnunciationRow {
  id: number;
  content: string;
}

/** `cfg/loadingTips.json` */
export interface LoadingTip {
  text: string;
}

/** `cfg/accountScore.json`: how the achievements in a match are turned into points. */
export interface AccountScoreRow {
  id: number;
  /** 1: by two lists; 2: by a formula; 3: by a threshold. */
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
  /** Lowest and highest score, both included. */
  scoreSection: number[];
  deturCoins: number;
  deturMastery: number;
  extraRewardId: number;
  extraRewardNum: number;
}

/** `cfg/badge.json` */
export interface BadgeRow {
  id: number;
  /** 1: a title; 2: a hider's badge; 3: a hunter's badge. */
  object: number;
  type: number;
  badgeText: string;
  badgeIcon: string;
  param_1: number | number[];
  gainLimitNum: number;
}
