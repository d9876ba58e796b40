import type { SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import { BaseSystem } from '../entity/BaseSystem.ts';
import { buildSkills } from './buildSkills.ts';
import { crystalBlow } from './crystalBlow.ts';
import type { SkillData } from './SkillData.ts';

declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    SkillSystem: SkillSystem;
  }
}

declare module '../entity/BaseRoleEntity.ts' {
  interface RoleParts {
    skillSystem: SkillSystem;
  }
}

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

  /** A crystal does it to who fails too often. */
  beThrownBack(): void {
    const blow = crystalBlow();
    if (blow) this.beAttack(blow);
  }

  /** Everything that is done to a figure comes in here. Nothing hurts yet. */
  beAttack(blow: SkillData): void {
    blow.recover();
  }
}
