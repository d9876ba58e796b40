/** `cfg/skill.json`. Times are ms, distances units, angles degrees; an empty text means none. */
export interface SkillRow {
  /** `skill/skills.ts` has the skill's classes, by this id. */
  id: number;
  skillShowName: string;
  skillIcon: string;
  skillPresentation: string;
  cdTime: number;
  /** The weight when an AI hunter chooses a skill. A hunter whose skills all have weight 0 never attacks. */
  usePriorityDefineWeight: number;
  skillAction: string;
  /** The animation of the user while sneaking. */
  skillAction_Squat: string;
  skillActionTime: number;
  /** Time before the clip starts. */
  attackForwardTime: number;
  /** The time between the start of the animation and the hit or effect. */
  operantTime: number;
  /** Time to recover after the hit. */
  attackbackTime: number;
  /** A puppet's animation after a hit. */
  complementaryAction: string;
  /** An AI hunter uses the skill if it expects its target to be within this distance. */
  predictionHitDistance: number;
  predictionHitAngle: number;
  /** Radius of the sector that is hit. */
  tiggerDistance: number;
  /** Full angle of that sector. */
  tiggerAngle: number;
  /** How far the sector's tip is in front of the user; negative: behind. */
  tiggerAnchorExcursionZ: number;
  skillSlidingDistance: number;
  /** Frames, not ms. */
  skillSlidingTime: number;
  hitlSlidingDistance: number;
  /** Frames, not ms. */
  hitlSlidingTime: number;
  effectID: number[];
  /** Buffs for the figures that are hit. */
  buffID: number[];
  /** Buffs for the user. */
  selfBuffID: number[];
  bulletID: number[];
  /** Time from the hit until damage and buffs are applied. */
  resultDelayTime: number;
  /** How long figures that are hit react. */
  resultEndTime: number;
  releaseEffect: string;
  effectDelayTime: number;
  performEffect: string;
  performEffectDelayTime: number;
  hitEffect: string;
  attackSound: string;
  attackSoundDelayTime: number;
  latterSound: string;
  latterSoundDelayTime: number;
  hitSound: string;
  effectSoundOfProp_start: string;
  effectSoundOfProp_End: string;
}

/** `cfg/effect.json`: one number of a skill, buff or bullet. */
export interface EffectRow {
  id: number;
  desc: string;
  /** A kind of `cfg/effectControl.json`; 103 is damage. */
  effectSlaveType: number;
  /** 0: no value; 1: a plain value; 2: a factor on the attacker's attack points, or on full health. */
  effectValueType: number;
  effectValue1: number | number[];
  effectValue2: number | number[];
  /** 1: figures that are hit react. */
  harmDefenseIntervention: number;
}

/** `cfg/buff.json`. Times are ms. */
export interface BuffRow {
  /** `skill/buffs/buffClasses.ts` has the buff's class, by this id. */
  id: number;
  buffName: string;
  /** A kind in `cfg/effectControl.json`, which determines how it gets along with other buffs. */
  buffType: number;
  /**
   * 0: comes from the figure's own side; 1: control and marks; 2: weakening and towing. Determines which buffs a
   * cleansing removes.
   */
  buffStateType: number;
  icon: string;
  /** -1: until it's removed. */
  buffDuration: number;
  buffIntervalTime: number;
  buffWorkingAtFirstTime: boolean;
  /** Whether it ends when its holder is knocked down. */
  isCollapseRemove: boolean;
  createEffectID: number[];
  continueAction: string;
  buffStartEffect: string;
  specialEffects: string;
  buffEndEffect: string;
  buffEndSound: string;
}

/** `cfg/effectControl.json`: what happens if a figure already has other buffs when it gets one of this kind. All lists contain kinds. */
export interface EffectControlRow {
  id: number;
  desc: string;
  /** Existing buffs of these kinds are restarted, and the new one isn't added. */
  superposition: number[];
  /** Existing buffs of these kinds end, without a message. */
  replace: number[];
  /** If a buff of these kinds exists, the new one is refused. */
  highPriority: number[];
  /** Existing buffs of these kinds end, with a message. */
  lowPriority: number[];
}

/** `cfg/bullet.json`: projectiles, and things that lie on the floor. */
export interface BulletRow {
  id: number;
  bulletName: string;
  bulletType: number;
  bulletForm: number;
  bulletTargetType: number;
  bulletTriggerType: number;
  bulletSpecialEffects: string;
  bulletSpecialEffectScale: number;
  bulletCreateSound: string;
  bulletDevastateSound: string;
  warnRangeModelName: string;
  /** Seconds. */
  bulletLifeTime: number;
  /** Milliseconds. */
  bulletDelayWorkTime: number;
  /** Units a second. */
  bulletFlySpeed: number;
  bulletGravity: number;
  /** The starting point relative to the shooter: right, up, forward. */
  bulletMountPointPos: number[];
  bulletMountPointSca: number[];
  bulletFanRadius: number;
  bulletFanAngle: number;
  /** How far below and above it reaches. */
  bulletFanHeight: number[];
  /** Half sizes of the box that hits. */
  bulletSizeX: number;
  bulletSizeY: number;
  bulletSizeZ: number;
  /** Whether it disappears after its first hit. */
  triggerIfDevastate: boolean;
  createBuffID: number[];
  createEffectID: number[];
  createBulletID: number[];
}
