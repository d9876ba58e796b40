import { BaseSystem } from './BaseSystem.ts';

/** The part of `StateSystem` that only stores a figure's present state. Leaves, skills, patterns and the HUD read and write it. */
export class StateFlags extends BaseSystem {
  /** Whether it's walking in this frame. */
  isMove = false;
  isSneak = false;
  /** Whether it's in a hide point. */
  isHide = false;
  /** Whether it's knocked down. */
  isFall = false;
  /** Whether a skill has knocked it down, without taking its health. */
  skillFall = false;
  /** The health that it gets back after being knocked down by a skill. −1 if there's none to restore. */
  skillFallHp = -1;
  /** Whether it's dead, converted or taken out of play. */
  isDead = false;
  /** Whether it has escaped or left the match. */
  isClear = false;
  isPickProp = false;
  isControlMachine = false;
  isDrink = false;
  /** Whether its vortex is about to take it elsewhere. Other skills don't set this. */
  UsingSkill = false;
  isBeControl = false;
  /** Whether somebody is rescuing or healing it. */
  isBeTreat = false;
  /** Whether a blow or a dash is moving it. */
  beAttackMove = false;
  /** Game time at which its reaction to the last blow ended. */
  reactedUntil = -Infinity;
  /** Whether a hunter is converting it. */
  isAbsorb = false;
  /** Whether it's caught in a conversion circle. */
  isEnterbsorb = false;
  /** Whether it's being towed. */
  beTraction = false;
  /** The speed at which it's towed. */
  pullSpeed = 0.3;
  /** Whether it's towing somebody. */
  TractionOther = false;
  /** Whether it's in a cloud that hides it. */
  is30104 = false;
  /** Whether hunters can't hear it. */
  is30105 = false;
  /** The `_index` of the hider whose taunt a hunter follows. −1 if there's none. */
  isbeBuff700601002Index = -1;
  isBraveExit = false;
  isBraveMoveToTreat = false;
  isBraveMoveToTreatTriggered = false;
  /** Whether each hunter sees it, by the hunter's `id`. */
  readonly beseen: Record<number, boolean> = {};
  /** Whether each hunter hears it, by the hunter's `id`. */
  readonly behear: Record<number, boolean> = {};

  // ---- Common questions

  /** Despite the name, true means that it can't be seen. */
  get isvisible(): boolean {
    return this.entity.attrSystem.isvisible;
  }

  /** Whether it's neither dead nor out of the match. */
  get isInPlay(): boolean {
    return !this.isDead && !this.isClear;
  }

  /** Whether it's in play and not knocked down. */
  get isUp(): boolean {
    return this.isInPlay && !this.isFall;
  }

  /** Whether it's in play and knocked down, so that it can be helped up or converted. */
  get isDown(): boolean {
    return this.isInPlay && this.isFall;
  }

  /** Whether it's knocked down, and not being converted yet. */
  get isHelpless(): boolean {
    return this.isDown && !this.isAbsorb;
  }

  /** Whether it's able to act: on its feet, not held and not thrown about. */
  get isAble(): boolean {
    return this.isUp && !this.isAbsorb && !this.beAttackMove && this.entity.attrSystem.healthPoint > 0;
  }
}
