import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { OwnSkill } from './OwnSkill.ts';

const CUTS = [20102, 20103];

/** A shield, and wounds close. */
export class HotBlood extends OwnSkill {
  protected override work(row: SkillRow): boolean {
    const isNew = super.work(row);
    if (isNew) for (const cut of CUTS) this.entity.attrSystem.removeBuffById(cut);
    return isNew;
  }
}
