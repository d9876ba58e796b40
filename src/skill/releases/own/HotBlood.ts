import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { BuffId } from '../../../world/skill/BuffId.ts';
import { OwnSkill } from './OwnSkill.ts';

const WOUNDS = [BuffId.BrokenDefence, BuffId.BrokenShield];

/** Gives its user a shield, and heals wounds. */
export class HotBlood extends OwnSkill {
  protected override work(row: SkillRow): boolean {
    const isNew = super.work(row);
    if (isNew) for (const wound of WOUNDS) this.entity.attrSystem.removeBuffById(wound);
    return isNew;
  }
}
