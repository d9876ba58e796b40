/** `cfg/skill.json`. Times are ms, distances units, angles degrees; an empty text means none. */
export interface SkillRow {
  /** `skill/skills.ts` says by it how the skill is used and felt. */
  id: number;
  skillShowName: string;
  skillIcon: string;
  skillPresentation: string;
  cdTime: number;
  /** Weight in an AI hunter's choice; a hunter whose skills all weigh 0 never attacks. */
  usePriorityDefineWeight: number;
  skillAction: string;
  /** Clip while sneaking. */
  skillAction_Squat: string;
  skillActionTime: number;
  /** From the start to the clip. */
  attackForwardTime: number;
  /** From the clip to the hit or effect. */
  operantTime: number;
  /** Recovery after a hit. */
  attackbackTime: number;
  /** A puppet's clip after a hit. */
  complementaryAction: string;
  /** An AI hunter strikes when its target will be this near. */
  predictionHitDistance: number;
  predictionHitAngle: number;
  /** Radius of the sector that is hit. */
  tiggerDistance: number;
  /** Full angle of that sector. */
  tiggerAngle: number;
  /** Where its tip lies ahead of the user; negative: behind. */
  tiggerAnchorExcursionZ: number;
  skillSlidingDistance: number;
  /** Frames, not ms. */
  skillSlidingTime: number;
  hitlSlidingDistance: number;
  /** Frames, not ms. */
  hitlSlidingTime: number;
  effectID: number[];
  /** For those who are hit. */
  buffID: number[];
  /** For the user. */
  selfBuffID: number[];
  bulletID: number[];
  /** From the hit to its effects. */
  resultDelayTime: number;
  /** How long the victim reacts. */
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
  /** 0 no value, 1 the value itself, 2 a factor (of the attacker's attack points, or of the full health). */
  effectValueType: number;
  effectValue1: number | number[];
  effectValue2: number | number[];
  /** 1: whoever is hit reacts to it. */
  harmDefenseIntervention: number;
}

/** `cfg/buff.json`. Times are ms. */
export interface BuffRow {
  /** `skill/buffs/buffClasses.ts` says by it what the buff does. */
  id: number;
  buffName: string;
  /** The kind in `cfg/effectControl.json` that decides what it goes with. */
  buffType: number;
  /** 0 of one's own, 1 control and marks, 2 weakening and towing. Cleansing goes by it. */
  buffStateType: number;
  icon: string;
  /** -1: until it is taken away. */
  buffDuration: number;
  buffIntervalTime: number;
  buffWorkingAtFirstTime: boolean;
  /** Ends when its holder is knocked down. */
  isCollapseRemove: boolean;
  createEffectID: number[];
  continueAction: string;
  buffStartEffect: string;
  specialEffects: string;
  buffEndEffect: string;
  buffEndSound: string;
}

/** `cfg/effectControl.json`: what becomes of a new buff of this kind when others are held. All lists hold kinds. */
export interface EffectControlRow {
  id: number;
  desc: string;
  /** Held: renewed instead of the new one. */
  superposition: number[];
  /** Held: dropped silently. */
  replace: number[];
  /** Held: the new one is refused. */
  highPriority: number[];
  /** Held: dropped, and said so. */
  lowPriority: number[];
}

/** `cfg/bullet.json`: what flies, and what lies on the floor. */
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
  /** Where it starts: to the right, up, ahead of the shooter. */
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
  /** Gone after its first hit. */
  triggerIfDevastate: boolean;
  createBuffID: number[];
  createEffectID: number[];
  createBulletID: number[];
}
