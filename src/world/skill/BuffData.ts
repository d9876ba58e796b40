import { clock } from '../../engine/time/clock.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { BuffRow, EffectRow } from '../../services/config/rows/skills.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { Blow } from './Blow.ts';

/** A temporary effect on a figure. `buffClasses` has the class for each row's id. */
export class BuffData {
  cfg!: BuffRow;
  /** The figure whose skill caused the buff. */
  originEntity!: BaseRoleEntity;
  /** The figure that has the buff. */
  targetEntity!: BaseRoleEntity;
  enterTime = -1;
  curTime = -1;
  /** The duration in milliseconds. −1 if it stays until it's removed. */
  durationTime = -1;
  /** The slot in the player's buff box. −1 if it isn't shown. */
  iconIndex = -1;
  /** The elapsed share of its time, 0 to 1; −1 if it has no end. */
  buffPer = 0;

  protected get match() {
    return this.targetEntity.stateSystem.gameMgr;
  }

  protected get map() {
    return this.match.mapMgr;
  }

  /** The effect rows that its own row names. */
  protected get effects() {
    return this.cfg.createEffectID.flatMap(id => ConfigMgr.instance.getEffectCfgById(id) ?? []);
  }

  enter(): void {
    this.enterTime = this.curTime = clock.currTimer;
    this.durationTime = this.cfg.buffDuration;
    this.updatePer();
  }

  /** Runs only while the figure itself is updated, so a pause doesn't use up the buff. */
  update(): void {
    this.curTime += clock.delta;
    this.updatePer();
  }

  /** Must undo what `enter` did. */
  exit(): void {}

  // ---- Reactions to a blow, asked in this order. As soon as one buff answers true, the rest isn't asked.

  /** Whether the blow misses. Called for everything that other figures do to this one, even if it's harmless. */
  dodges?(): boolean;
  /** Whether the blow has no effect. */
  blocks?(): boolean;
  /**
   * Whether the figure doesn't react to the blow. Its damage and buffs aren't applied then, so this method must do what
   * should still happen.
   */
  absorbs?(blow: Blow): boolean;
  /** Like `absorbs`, but called after the figure has reacted. */
  replacesDamage?(blow: Blow): boolean;

  /** Whether this effect takes all of the figure's health. */
  makesDeadly?(effect: EffectRow): boolean;

  isEnd(): boolean {
    return this.durationTime !== -1 && this.curTime - this.enterTime > this.durationTime;
  }

  /** A new buff of the same kind for another figure. It hasn't started. */
  clone(): BuffData {
    const copy = new (this.constructor as new () => BuffData)();
    copy.cfg = this.cfg;
    copy.originEntity = this.originEntity;
    copy.targetEntity = this.targetEntity;
    return copy;
  }

  /** Whether a period of this length has ended since then. Works for frames of any length. */
  protected hasPassed(periodMs: number, since: number): boolean {
    return Math.floor((this.curTime - this.enterTime) / periodMs) > Math.floor((since - this.enterTime) / periodMs);
  }

  updatePer(): void {
    this.buffPer = this.durationTime === -1 ? -1 : Math.min(1, (this.curTime - this.enterTime) / this.durationTime);
  }
}
