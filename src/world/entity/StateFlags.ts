import { BaseSystem } from './BaseSystem.ts';

/** The part of `StateSystem` that only remembers: how a figure is at the moment. Leaves, skills, patterns and the HUD read and write it. */
export class StateFlags extends BaseSystem {
  /** It walks in this frame. */
  isMove = false;
  isSneak = false;
  /** In a hide point. */
  isHide = false;
  /** Knocked down; by a skill; and the health that it then gets back (−1: none). */
  isFall = false;
  skillFall = false;
  skillFallHp = -1;
  /** Dead, converted or taken out of play. */
  isDead = false;
  /** Escaped or out of the match. */
  isClear = false;
  isPickProp = false;
  isControlMachine = false;
  isDrink = false;
  UsingSkill = false;
  isBeControl = false;
  /** Somebody is rescuing or healing it. */
  isBeTreat = false;
  /** A blow or a dash moves it. */
  beAttackMove = false;
  /** When its last blow was over. */
  feltUntil = -Infinity;
  /** A hunter holds it and converts it; and a circle does. */
  isAbsorb = false;
  isEnterbsorb = false;
  /** It's towed, at this speed; and it tows somebody. */
  beTraction = false;
  pullSpeed = 0.3;
  TractionOther = false;
  /** True: it can't be seen. */
  isvisible = false;
  /** In a cloud that hides it; and in one that muffles it. */
  is30104 = false;
  is30105 = false;
  /** The `_index` of the hider whose taunt a hunter follows; −1: none. */
  isbeBuff700601002Index = -1;
  isBraveExit = false;
  isBraveMoveToTreat = false;
  isBraveMoveToTreatTriggered = false;
  /** Which hunters see and hear it, by their `id`. */
  readonly beseen: Record<number, boolean> = {};
  readonly behear: Record<number, boolean> = {};

  // ---- What is mostly asked

  /** Neither dead nor out of the match. */
  get isInPlay(): boolean {
    return !this.isDead && !this.isClear;
  }

  /** On its feet. */
  get isUp(): boolean {
    return this.isInPlay && !this.isFall;
  }

  /** On the floor, where somebody may help it up or finish it. */
  get isDown(): boolean {
    return this.isInPlay && this.isFall;
  }

  /** On the floor, and in no circle yet. */
  get isHelpless(): boolean {
    return this.isDown && !this.isAbsorb;
  }

  /** On its feet, and nobody holds or throws it about. */
  get isAble(): boolean {
    return this.isUp && !this.isAbsorb && !this.beAttackMove && this.entity.attrSystem.healthPoint > 0;
  }
}
