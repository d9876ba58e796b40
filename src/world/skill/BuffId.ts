/** Buffs that others ask for, by the ids of their rows in `cfg/buff.json`. */
export enum BuffId {
  // From bosses
  /** The two wounds of a cut. */
  BrokenDefence = 20102,
  BrokenShield = 20103,
  /** The boss hears its holder wherever he is. */
  Perceived = 20202,
  Stunned = 20302,
  /** When the boss pulls it, its holder comes. */
  PuppetString = 20502,
  SlowedByRain = 20601,
  /** No shield holds any more, and the boss's next blow kills. */
  DeathMark = 20801,

  // From what hiders carry
  Purified = 30102,
  SneakPotion = 30105,
  StealthMask = 30202,
  /** Walls hide no hunter from its holder. */
  TrueSight = 30205,
  /** Takes a fall for its holder. */
  Doll = 30206,
  /** A hunter sees nothing, hears nothing, uses no skill. */
  Blinded = 30301,
  Deafened = 30302,
  Chained = 30304,

  // From what hiders can do, and a robot
  /** The robot tows a boss, and helps the hider who called it. */
  RobotRope = 902001,
  RobotHelp = 700101001,
  /** Unseen while its holder stands still. */
  Cloaked = 700201001,
  Shield = 700301001,
  /** Its holder can stay in a hide point for longer. */
  Calm = 700401001,
  /** Shows its holder which crystals are really free. */
  Reasoning = 700501001,
  /** A hunter hears only the hider who sang. */
  Taunted = 700601002,
  CrystalMastery = 700901001,
  /** Its holder bears blows without flinching. */
  Toughness = 701001001,
  /** Its holder may dodge whatever comes. */
  Luck = 701101001,
  PrayedFor = 701201001,
  Frozen = 701301001,
  /** On whoever has called the winter. */
  WinterCalled = 701301002,
  Spurred = 701401001,
}
