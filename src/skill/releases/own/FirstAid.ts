import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { OwnSkill } from './OwnSkill.ts';

const EFFECT_MS = 2000;

/** Heals all hiders nearby, its user included. */
export class FirstAid extends OwnSkill {
  protected override release(row: SkillRow): void {
    super.release(row);
    this.after(row.effectDelayTime, () => this.releaseEffect.hang(this.mapMgr, row.releaseEffect, this.entity.sp, { ms: EFFECT_MS }));
  }
}
