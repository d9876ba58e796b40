import { pool } from '../../engine/core/pool.ts';
import type { EffectRow, SkillRow } from '../../services/config/rows/skills.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { BuffData } from './BuffData.ts';

declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    SelSkill: SkillData;
    roleSelfSkill: SkillData;
    PreReleaseSkill: SkillData;
    transSkill: SkillData;
    tractionSkill: SkillData;
  }
}

/**
 * A figure's skill (a template), or one use of it (a copy). Copies share their template's lists, so these must never
 * change. Records come from a pool and keep old values, except those that `create` resets.
 */
export class SkillData {
  static readonly ClassName = 'SkillData';
  private static _id = 0;

  /** Unique for each record, and kept when the record returns to the pool. */
  readonly id = SkillData._id++;
  /** The id of its template. −1 if it's a template itself. */
  copyOrginId!: number;
  /** The figure that uses it; null for a crystal's blow. */
  originEntity: BaseRoleEntity | null = null;
  skillCfg!: SkillRow;
  effectCfgs: readonly EffectRow[] = [];
  /** The buffs for the figures that are hit. */
  buffCfgs: readonly BuffData[] = [];
  /** The buffs for the user. */
  selfBuffCfgs: readonly BuffData[] = [];
  /** 1: figures that are hit react to it. */
  harmDefenseIntervention = 0;
  lastUseTime = -1;
  /** Whether the skill has taken effect. A prop is used up then. */
  isEffect!: boolean;
  extra: { isMachineFailResile?: boolean } = {};

  static create(): SkillData {
    const skill = pool.create(SkillData.ClassName, () => new SkillData());
    skill.copyOrginId = -1;
    skill.isEffect = false;
    return skill;
  }

  clone(): SkillData {
    const copy = SkillData.create();
    copy.copyOrginId = this.copyOrginId === -1 ? this.id : this.copyOrginId;
    copy.originEntity = this.originEntity;
    copy.skillCfg = this.skillCfg;
    copy.effectCfgs = this.effectCfgs;
    copy.buffCfgs = this.buffCfgs;
    copy.selfBuffCfgs = this.selfBuffCfgs;
    copy.harmDefenseIntervention = this.harmDefenseIntervention;
    copy.lastUseTime = this.lastUseTime;
    return copy;
  }

  recover(): void {
    this.extra = {};
    this.lastUseTime = -1;
    pool.give(SkillData.ClassName, this);
  }
}
