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
 * A skill as somebody has it, or one use of it. Each use is a copy that shares the lists of its template, which therefore
 * never change. Taken from the pool, a record keeps what it last held except where `create` says otherwise.
 */
export class SkillData {
  static readonly ClassName = 'SkillData';
  private static _id = 0;

  /** Its number for good, also when it comes back from the pool. */
  readonly id = SkillData._id++;
  /** The number of the template that it descends from; −1: it is one. */
  copyOrginId!: number;
  /** Who uses it. Nobody throws back a hider who fails at a crystal. */
  originEntity: BaseRoleEntity | null = null;
  skillCfg!: SkillRow;
  effectCfgs: readonly EffectRow[] = [];
  /** For those who are hit, and for the user. */
  buffCfgs: readonly BuffData[] = [];
  selfBuffCfgs: readonly BuffData[] = [];
  /** 1: whoever is hit reacts to it. */
  harmDefenseIntervention = 0;
  lastUseTime = -1;
  /** It has taken effect; an item is then used up. */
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
