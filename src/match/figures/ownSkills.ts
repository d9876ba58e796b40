import type { SkinRoleRow } from '../../services/config/rows/characters.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { buildSkill } from '../../world/skill/buildSkills.ts';

/** Gives a hider or the robot its own skills. Their victims always react. */
export function giveOwnSkills(figure: BaseRoleEntity): void {
  for (const id of (figure.roleData.skinCfg as SkinRoleRow).SpecialSkill) {
    const skill = buildSkill(id, figure, { isAlwaysFelt: true });
    if (!skill) continue;
    figure.skillSystem.addSelfSkillByKey(id, skill);
    figure.skillSystem.initSelfSkillByKey(id);
  }
}
