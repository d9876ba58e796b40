/** Ids of the buffs that code asks for by name; their rows are in `cfg/buff.json`. */
export enum BuffId {
  // From bosses
  /** The two effects of a boss's cut. */
  BrokenDefence = 20102,
  BrokenShield = 20103,
  /** The boss hears its holder at any distance. */
  Perceived = 20202,
  Stunned = 20302,
  /** Its holder is pulled towards the boss when the boss pulls the string. */
  PuppetString = 20502,
  SlowedByRain = 20601,
  /** Shields no longer help its holder, and the boss's next blow kills. */
  DeathMark = 20801,

  // From what hiders carry
  Purified = 30102,
  SneakPotion = 30105,
  StealthMask = 30202,
  /** Its holder sees hunters through walls. */
  TrueSight = 30205,
  /** Protects its holder from one fall. */
  Doll = 30206,
  /** The hunter can't see, hear or use skills. */
  Blinded = 30301,
  Deafened = 30302,
  Chained = 30304,

  // From hiders' own skills, and from a robot
  /** On a boss that a robot is towing. */
  RobotRope = 902001,
  /** On the hider who called the robot. */
  RobotHelp = 700101001,
  /** Its holder is invisible while standing still. */
  Cloaked = 700201001,
  Shield = 700301001,
  /** Its holder can stay in a hide point for longer. */
  Calm = 700401001,
  /** Its holder knows which crystals are really free. */
  Reasoning = 700501001,
  /** The hunter only hears the hider who sang. */
  Taunted = 700601002,
  FirstAid = 700701001,
  /** On the hider with a healing aura. */
  HealingAura = 700801002,
  CrystalMastery = 700901001,
  /** Its holder doesn't react to blows. */
  Toughness = 701001001,
  /** Its holder has a chance to dodge everything. */
  Luck = 701101001,
  PrayedFor = 701201001,
  Frozen = 701301001,
  /** On the hider who called the winter. */
  WinterCalled = 701301002,
  Spurred = 701401001,
}
