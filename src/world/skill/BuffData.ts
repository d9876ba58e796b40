import { clock } from '../../engine/time/clock.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { BuffRow, EffectRow } from '../../services/config/rows/skills.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { Blow } from './Blow.ts';

/** Something that lasts on a figure for a while. What it does there is told by the class that `buffClasses` has for its row. */
export class BuffData {
  cfg!: BuffRow;
  /** Whose skill it came from, and who has it. */
  originEntity!: BaseRoleEntity;
  targetEntity!: BaseRoleEntity;
  enterTime = -1;
  curTime = -1;
  /** Milliseconds; −1: until it's taken away. */
  durationTime = -1;
  /** Its place in the player's buff box; −1: none. */
  iconIndex = -1;
  /** How much of its time is gone, 0 to 1; −1 without an end. */
  buffPer = 0;

  protected get match() {
    return this.targetEntity.stateSystem.gameMgr;
  }

  protected get map() {
    return this.match.mapMgr;
  }

  /** The numbers of its row. */
  protected get effects() {
    return this.cfg.createEffectID.flatMap(id => ConfigMgr.instance.getEffectCfgById(id) ?? []);
  }

  enter(): void {
    this.enterTime = this.curTime = clock.currTimer;
    this.durationTime = this.cfg.buffDuration;
    this.updatePer();
  }

  /** Its time runs only while its holder moves. */
  update(): void {
    this.curTime += clock.delta;
    this.updatePer();
  }

  /** Takes back what `enter` did. */
  exit(): void {}

  // ---- What it says to a blow on its holder, in the order in which it's asked. The first who says yes has settled the blow.

  /** It misses. Asked about all that others do to him, harmless or not. */
  dodges?(): boolean;
  /** Nothing comes of it. */
  wardsOff?(): boolean;
  /** He doesn't react. What else it does is up to the buff, as with the next one. */
  bears?(blow: Blow): boolean;
  /** He reacts. */
  takes?(blow: Blow): boolean;

  /** Such an effect takes all the health that he has. */
  makesDeadly?(effect: EffectRow): boolean;

  isEnd(): boolean {
    return this.durationTime !== -1 && this.curTime - this.enterTime > this.durationTime;
  }

  /** The same for one more figure; it hasn't begun there. */
  clone(): BuffData {
    const copy = new (this.constructor as new () => BuffData)();
    copy.cfg = this.cfg;
    copy.originEntity = this.originEntity;
    copy.targetEntity = this.targetEntity;
    return copy;
  }

  /** Whether such a period has ended since then, however long a frame lasts. */
  protected hasPassed(periodMs: number, since: number): boolean {
    return Math.floor((this.curTime - this.enterTime) / periodMs) > Math.floor((since - this.enterTime) / periodMs);
  }

  updatePer(): void {
    this.buffPer = this.durationTime === -1 ? -1 : Math.min(1, (this.curTime - this.enterTime) / this.durationTime);
  }
}
