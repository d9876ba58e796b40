import type { Image } from '../../engine/ui/Image.ts';
import type { Label } from '../../engine/ui/Label.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';

export interface SkillParts {
  SkillIcon: Image;
  skillname: Label;
  skillCD: Label;
  skilldesc: Label;
}

/** Fills the box that describes a character's skill. */
export function showSkill(parts: SkillParts, skin: SkinRoleRow | SkinMonsterRow): void {
  const [id] = 'SpecialSkill' in skin ? skin.SpecialSkill : skin.skillID;
  const skill = id === undefined ? undefined : ConfigMgr.instance.getSkillById(id);
  if (!skill) return;
  parts.skillname.text = skill.skillShowName;
  parts.SkillIcon.skin = ConfigMgr.instance.getSkillIconById(skill.id);
  parts.skillCD.text = `${skill.cdTime / 1000}秒`;
  parts.skilldesc.text = skill.skillPresentation;
}
