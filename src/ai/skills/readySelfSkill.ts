import type { SkinRoleRow } from '../../services/config/rows/characters.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';

/** The special skill of a hider or robot. */
export function selfSkillOf({ roleData, skillSystem }: BaseRoleEntity): SkillData | undefined {
  return skillSystem.getSelfSkillByKey((roleData.skinCfg as SkinRoleRow).SpecialSkill[0]!);
}

/** The special skill of a hider or robot. Undefined during its cooldown. */
export function readySelfSkill(entity: BaseRoleEntity): SkillData | undefined {
  const skill = selfSkillOf(entity);
  return skill && entity.skillSystem.canPlaySelfSkillByKey(skill.skillCfg.id) ? skill : undefined;
}
