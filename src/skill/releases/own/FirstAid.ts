import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { HeldEffect } from '../../HeldEffect.ts';
import { OwnSkill } from './OwnSkill.ts';

const EFFECT_MS = 2000;

/** Heals all hiders nearby, its user included. */
export class FirstAid extends OwnSkill {
  protected override release(row: SkillRow): void {
    super.release(row);
    // Not `this.releaseEffect`, because the user can walk on before the effect ends.
    this.after(row.effectDelayTime, () => new HeldEffect().hang(this.mapMgr, row.releaseEffect, this.entity.sp, { ms: EFFECT_MS }));
  }
}
