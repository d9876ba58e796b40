import { classes } from '../../engine/core/classes.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { EffectRow } from '../../services/config/rows/skills.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { BuffData } from './BuffData.ts';
import { SkillData } from './SkillData.ts';

/** Templates of the skills that a figure has. A skill without a row ends the list. */
export function buildSkills(ids: readonly number[], owner: BaseRoleEntity): SkillData[] {
  const skills: SkillData[] = [];
  for (const id of ids) {
    const skill = buildSkill(id, owner);
    if (!skill) break;
    skills.push(skill);
  }
  return skills;
}

export function buildSkill(id: number, owner: BaseRoleEntity | null): SkillData | undefined {
  const row = ConfigMgr.instance.getSkillById(id);
  if (!row) return undefined;
  const skill = SkillData.create();
  skill.originEntity = owner;
  skill.skillCfg = row;
  skill.lastUseTime = -1;
  skill.effectCfgs = effectRows(row.effectID);
  skill.harmDefenseIntervention = skill.effectCfgs.some(effect => effect.harmDefenseIntervention === 1) ? 1 : 0;
  skill.buffCfgs = buildBuffs(row.buffID, owner);
  skill.selfBuffCfgs = buildBuffs(row.selfBuffID, owner);
  return skill;
}

function effectRows(ids: readonly number[]): EffectRow[] {
  return ids.flatMap(id => ConfigMgr.instance.getEffectCfgById(id) ?? []);
}

/** Buffs without a class of their own do nothing and are left out. */
function buildBuffs(ids: readonly number[], owner: BaseRoleEntity | null): BuffData[] {
  return ids.flatMap(id => {
    const BuffClass = classes.find<BuffData>(`BuffData${id}`);
    const cfg = ConfigMgr.instance.getBuffCfgById(id);
    return BuffClass && cfg ? Object.assign(new BuffClass(), { cfg, originEntity: owner }) : [];
  });
}
