import { removeFrom } from '../../engine/core/removeFrom.ts';
import { timer } from '../../engine/time/timer.ts';
import type { EffectRow } from '../../services/config/rows/skills.ts';
import { UserData } from '../../services/UserData.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { BaseSystem } from '../entity/BaseSystem.ts';
import { RoleType } from '../state/RoleType.ts';
import { type Blow, strengthOf } from './Blow.ts';
import { SkillCounts } from './SkillCounts.ts';
import type { SkillData } from './SkillData.ts';

const DAMAGE = 103;

/**
 * The part of `SkillSystem` that receives the skills of others. A blow can be dodged, blocked or absorbed. Otherwise the
 * figure reacts, and the damage follows after a delay.
 */
export class HitTaker extends BaseSystem {
  /** The blows that the figure is still reacting to, with the oldest first. */
  readonly beAttkSkills: SkillData[] = [];
  /** The latest of these blows. */
  lastBeAttkSkill: SkillData | null = null;
  /** Owns the timers of blows, so that they can be cancelled without the cool-downs. */
  private readonly pending = {};

  /**
   * Applies a skill of another figure to this one. `blow` is a copy for this figure alone, and returns to its pool
   * afterwards.
   */
  beAttack(blow: SkillData): void {
    const { entity } = this;
    const { attrSystem, gameInfo } = entity;
    gameInfo.flag_hitWithHiding = gameInfo.flag_tryHiding;
    SkillCounts.current?.reach(blow);
    const isSettled = (answer: 'dodges' | 'blocks' | 'absorbs' | 'replacesDamage') => attrSystem.buffs.some(buff => buff[answer]?.(blow));
    if (blow.originEntity !== entity && isSettled('dodges')) return blow.recover();
    if (blow.harmDefenseIntervention === 1) {
      if (isSettled('blocks')) return blow.recover();
      if (isSettled('absorbs')) return;
      this.react(blow);
      if (isSettled('replacesDamage')) return;
    }
    timer.once(blow.skillCfg.resultDelayTime, this.pending, () => this.coutSkillData(blow));
  }

  /** Cancels blows whose damage is still to come. */
  dropPendingHits(): void {
    timer.clearAll(this.pending);
    this.beAttkSkills.length = 0;
    this.lastBeAttkSkill = null;
  }

  /** Applies damage and counts knock-downs. */
  hurt(blow: Blow, value: number, mode?: number): void {
    const { entity } = this;
    const wasUp = entity.attrSystem.healthPoint > 0;
    entity.attrSystem.countHp(value, mode);
    if (wasUp && entity.attrSystem.healthPoint === 0) {
      entity.gameInfo.collapseNum++;
      if (blow.originEntity) blow.originEntity.gameInfo.hitDownNum++;
      if (blow.originEntity?.isMainRole) UserData.instance.dailyKnockDown++;
    }
    if (entity.roleData.type === RoleType.Player) EventMgr.instance.event(EventName.UpdateHeadIcon, entity);
  }

  /** Makes the figure react, which interrupts what it's doing. */
  private react(blow: SkillData): void {
    this.lastBeAttkSkill = blow;
    this.entity.bttree.reset();
    this.beAttkSkills.push(blow);
    timer.once(blow.skillCfg.resultEndTime, this.pending, () => this.clearAttkSkill(blow));
  }

  /** Applies the damage and buffs of a blow, unless the figure has died or escaped in the meantime. */
  private coutSkillData(blow: SkillData): void {
    if (this.entity.stateSystem.isInPlay) this.suffer(blow);
    // A blow to which the figure reacts returns to the pool in `clearAttkSkill`.
    if (blow.harmDefenseIntervention !== 1) blow.recover();
  }

  private suffer(blow: SkillData): void {
    const { entity } = this;
    for (const effect of blow.effectCfgs) {
      if (effect.effectSlaveType === DAMAGE) this.takeDamage(blow, effect);
      else if (blow.extra.isMachineFailResile && entity.isMainRole) this.cry();
    }
    for (const template of blow.buffCfgs) entity.attrSystem.takeBuff(template);
  }

  private takeDamage(blow: SkillData, effect: EffectRow): void {
    const { entity } = this;
    if (GameConst.debug_god && entity.isMainRole) return;
    const { healthPoint, defensePoint } = entity.attrSystem;
    const isLethal = GameConst.Mustkill || entity.attrSystem.buffs.some(buff => buff.makesDeadly?.(effect));
    const value = isLethal ? Number(effect.effectValue1) * (healthPoint + defensePoint) : strengthOf(blow, [effect]);
    if (blow.originEntity) {
      blow.originEntity.gameInfo.hitNum++;
      blow.originEntity.gameInfo.damageNum -= value;
    }
    entity.gameInfo.beDamageNum -= value;
    this.cry();
    this.hurt(blow, value);
  }

  private cry(): void {
    const { roleData, sp } = this.entity;
    const { skinCfg } = roleData;
    if ('hitSound' in skinCfg && skinCfg.hitSound) SoundMgr.instance.playSoundAt(sp.transform.position, skinCfg.hitSound);
  }

  private clearAttkSkill(blow: SkillData): void {
    removeFrom(this.beAttkSkills, blow);
    if (this.lastBeAttkSkill === blow) this.lastBeAttkSkill = null;
    blow.recover();
  }
}
