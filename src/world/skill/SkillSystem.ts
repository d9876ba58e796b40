import type { SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import { BaseSystem } from '../entity/BaseSystem.ts';
import { buildSkills } from './buildSkills.ts';
import type { SkillData } from './SkillData.ts';

/** The skills that a figure has, and the blows that it takes. */
export class SkillSystem extends BaseSystem {
  /** Normal attacks, and what the skin adds to them. */
  skills: SkillData[] = [];
  giftSkill: SkillData[] = [];
  /** Blows that it still reacts to, oldest first, and the last one that counted. */
  readonly beAttkSkills: SkillData[] = [];
  lastBeAttkSkill: SkillData | null = null;

  initByCfg(skin: SkinRoleRow | SkinMonsterRow): void {
    this.skills = buildSkills(skin.normalAttack, this.entity);
    this.giftSkill = buildSkills(skin.skillID, this.entity);
  }

  /** Everything that is done to a figure comes in here. Nothing hurts yet. */
  beAttack(blow: SkillData): void {
    blow.recover();
  }
}
