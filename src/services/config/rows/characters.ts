/** `cfg/role.json`: the hiders 1001 to 1015 and the robot 5001. Speeds are units a second. */
export interface RoleRow {
  id: number;
  /** Skills of AI hiders are chosen by this very text. */
  name: string;
  /** False: not offered to players. */
  ifBeRole: boolean;
  intShowOrder: number;
  /** The first one is the role's own look. */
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
  /** While knocked down. */
  crawlSpeed: number;
  /** Factor on the own speed while towed; of the one who tows: factor on the pull. */
  tractionRatio1: number;
  /** When an AI hider casts: 1 scouting, 2 containing, 3 under pressure, 4 rescuing, 5 always, 0 never. */
  orient: number;
  /** 1 to 100: how readily an AI hider runs for the open gate. */
  braveIndex: number;
  /** Seconds that rescuing somebody takes. */
  rescueTime: number;
  /** Length of the rescue clip in ms, which is stretched over `rescueTime`. */
  rescueActTime: number;
  /** Seconds in a hide point before the hider must come out. */
  breathHoldTime: number;
  /** The three senses are read of the robot only; hiders hunt nobody. */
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
  /** Name plate while the role isn't owned. */
  roleCardYellowName: string;
  /** Name plate once the role is owned. */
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
  /** Up to 1: deaf. */
  enmityTriggerDistance_normal_auditory: number;
  /** Up to 1: blind. */
  enmityTriggerDistance_normal_vision: number;
  /** Full angle of view in degrees. */
  visionRange_angle: number;
  act_move: string;
  act_standby: string;
  /** Clip of a new puppet getting up. */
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

/** What the skins of both sides have. */
interface SkinRow {
  id: number;
  /** The character's name, not the skin's. */
  name: string;
  /** A prefab of the scene folder. Also the name of its node and of its pool. */
  model: string;
  normalAttack: number[];
  skillID: number[];
  headIconGameing: string;
  countIcon: string;
  playerHeadIcon: string;
  headIconMapping: string;
  verticalDrawing: string;
  /** May be tried for a rewarded video. */
  adTryOut: boolean;
  /** Chips for a match played on such a trial. */
  adTryOutRewardNum: number;
  /** Chips for a match played on a trial card. */
  ticketTryOutRewardNum: number;
}

/** `cfg/skinRole.json` */
export interface SkinRoleRow extends SkinRow {
  roleID: number;
  skinName: string;
  /** The role's own skill, one id. */
  SpecialSkill: number[];
  /** Share of the full health that somebody rescued by this hider gets back. */
  shakeOffReplyHPPercentage: number;
  rescueReplyHPPercentage: number;
  hitSound: string;
  normalTexture: string;
  /** Worn after the conversion. */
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
  /** File names without ending: a puppet's footsteps. */
  nearNoWallSteps: string[];
  matchingCheckIcon: string;
}
