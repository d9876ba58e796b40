/** `cfg/role.json`: the hiders 1001 to 1015 and the robot 5001. Speeds are units a second. */
export interface RoleRow {
  id: number;
  /** Also selects the skill of AI hiders, so it mustn't be changed alone. */
  name: string;
  /** Whether players can choose this character. */
  ifBeRole: boolean;
  intShowOrder: number;
  /** The first one is the character's default skin. */
  skinID: number[];
  /** The monster that this hider becomes when it is converted. */
  puppetID: number;
  healthPoint: number;
  attackPoint: number;
  defensePoint: number;
  /** Seconds that a summoned robot stays; -1: no end. */
  survivalTime: number;
  walkSpeed: number;
  sneakSpeed: number;
  /** The speed while knocked down. */
  crawlSpeed: number;
  /** When the figure is towed, this is a factor on its own speed. When it tows, it's a factor on the pull. */
  tractionRatio1: number;
  /**
   * When an AI hider uses its own skill. 1: to scout, 2: to hold a hunter up, 3: when it's chased, 4: to rescue others,
   * 5: at any time, 0: never.
   */
  orient: number;
  /** 1 to 100: how readily an AI hider runs for the open gate. */
  braveIndex: number;
  /** Seconds that it needs to help a fallen teammate up. */
  rescueTime: number;
  /** Length of the rescue clip in ms, which is stretched over `rescueTime`. */
  rescueActTime: number;
  /** The time in seconds after which the hider must leave a hide point. */
  breathHoldTime: number;
  /** This column and the next two are only used for the robot, because hiders don't hunt. */
  enmityTriggerDistance_normal_auditory: number;
  enmityTriggerDistance_normal_vision: number;
  visionRange_angle: number;
  act_move: string;
  act_standby: string;
  gaspInHidingVoice: string;
  choiceIcon: string;
  orientIcon: string;
  orientText: string;
  roleCardImg: string;
  /** The picture of the name plate while the player doesn't own the role. */
  roleCardYellowName: string;
  /** The picture of the name plate when the player owns the role. */
  roleCardRedName: string;
  /** Six grades from 0 to 6, as `hiderDimensionsNoun` names them. */
  propertyDimension: number[];
  propertyText_profession: string;
  propertyText_age: string;
  propertyText_height: string;
  propertyText_weight: string;
  propertyText_birthday: string;
  propertyText_constellation: string;
  propertyText_bloodType: string;
  propertyText_background: string;
}

/** `cfg/monster.json`: hunters below 3000, their minions from 3001, converted hiders from 4001. Speeds are units a second. */
export interface MonsterRow {
  id: number;
  name: string;
  skinID: number[];
  healthPoint: number;
  attackPoint: number;
  defensePoint: number;
  /** Seconds that a summoned minion stays; -1: no end. */
  survivalTime: number;
  /** Speed of hunters and minions. */
  runSpeed: number;
  /** Speed of puppets. */
  walkSpeed: number;
  sneakSpeed: number;
  tractionRatio1: number;
  /** The distance at which the hunter hears. 1 or less means that it's deaf. */
  enmityTriggerDistance_normal_auditory: number;
  /** The distance at which the hunter sees. 1 or less means that it's blind. */
  enmityTriggerDistance_normal_vision: number;
  /** Full angle of view in degrees. */
  visionRange_angle: number;
  act_move: string;
  act_standby: string;
  /** The animation of a new puppet that gets up. */
  act_rise: string;
  choiceIcon: string;
  orientIcon: string;
  roleCardImg: string;
  roleCardYellowName: string;
  roleCardRedName: string;
  /** Six grades from 0 to 6, as `hunterDimensionsNoun` names them. */
  propertyDimension: number[];
  propertyText_title: string;
  propertyText_race: string;
  propertyText_gender: string;
  propertyText_order: string;
  propertyText_interest: string;
  propertyText_totems: string;
  propertyText_summonName: string;
  propertyText_background: string;
}

/** The columns that the skins of hiders and hunters share. */
interface SkinRow {
  id: number;
  /** The character's name, not the skin's. */
  name: string;
  /** A prefab in the folder of scenes. Its node and its pool have the same name. */
  model: string;
  normalAttack: number[];
  skillID: number[];
  headIconGameing: string;
  countIcon: string;
  playerHeadIcon: string;
  headIconMapping: string;
  verticalDrawing: string;
  /** Whether it may be tried for a rewarded video. */
  adTryOut: boolean;
  /** Chips that the player gets for a match with this skin on a video trial. */
  adTryOutRewardNum: number;
  /** Chips that the player gets for a match with this skin on a trial card. */
  ticketTryOutRewardNum: number;
}

/** `cfg/skinRole.json` */
export interface SkinRoleRow extends SkinRow {
  roleID: number;
  skinName: string;
  /** The role's own skill, one id. */
  SpecialSkill: number[];
  /** The share of full health that a hider gets back when this one has rescued it. */
  shakeOffReplyHPPercentage: number;
  rescueReplyHPPercentage: number;
  hitSound: string;
  normalTexture: string;
  /** The texture after a conversion. */
  zombieTexture: string;
}

/** `cfg/skinMonster.json` */
export interface SkinMonsterRow extends SkinRow {
  monsterID: number;
  /** The skin's name. */
  profession: string;
  summonSkill: number[];
  /** Conversion of fallen hiders; 0: none. */
  transversionSkill: number;
  /** Towing of a fallen hider; 0: none. */
  tractionSkill: number;
  /** The minion that this hunter calls; 0: none. */
  monsterSummon: number;
  monsterSummonSkin: number;
  appearanceSound: string;
  /** File names of the puppet's footsteps, without extension. */
  nearNoWallSteps: string[];
  matchingCheckIcon: string;
}
