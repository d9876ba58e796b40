import { BaseSystem } from './BaseSystem.ts';

/** The part of `StateSystem` that only stores a figure's present state. Leaves, skills, patterns and the HUD read and write it. */
export class StateFlags extends BaseSystem {
  /** It walks in this frame. */
  isMove = false;
  isSneak = false;
  /** In a hide point. */
  isHide = false;
  /** Knocked down; whether a skill did it; and the health to restore afterwards (−1: none). */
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
  /** Game time at which its reaction to the last blow ended. */
  feltUntil = -Infinity;
  /** A hunter is converting it; it's caught in a conversion circle. */
  isAbsorb = false;
  isEnterbsorb = false;
  /** It's being towed, at this speed; it's towing somebody. */
  beTraction = false;
  pullSpeed = 0.3;
  TractionOther = false;
  /** Despite the name, true means that it can't be seen. */
  isvisible = false;
  /** It's in a cloud that hides it; in one that muffles its steps. */
  is30104 = false;
  is30105 = false;
  /** The `_index` of the hider whose taunt a hunter follows; −1: none. */
  isbeBuff700601002Index = -1;
  isBraveExit = false;
  isBraveMoveToTreat = false;
  isBraveMoveToTreatTriggered = false;
  /** Whether a hunter sees or hears it, by the hunter's `id`. */
  readonly beseen: Record<number, boolean> = {};
  readonly behear: Record<number, boolean> = {};

  // ---- Common questions

  /** Neither dead nor out of the match. */
  get isInPlay(): boolean {
    return !this.isDead && !this.isClear;
  }

  /** In play and not knocked down. */
  get isUp(): boolean {
    return this.isInPlay && !this.isFall;
  }

  /** In play and knocked down, so that others may help it up or finish it. */
  get isDown(): boolean {
    return this.isInPlay && this.isFall;
  }

  /** Knocked down, and not being converted yet. */
  get isHelpless(): boolean {
    return this.isDown && !this.isAbsorb;
  }

  /** Free to act: on its feet, not held and not being thrown about. */
  get isAble(): boolean {
    return this.isUp && !this.isAbsorb && !this.beAttackMove && this.entity.attrSystem.healthPoint > 0;
  }
}
