import type { SkillRow } from '../../services/config/rows/skills.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { isInSector, isOnLevel, playSound } from '../reach.ts';
import { GiftSkill } from './GiftSkill.ts';

const SECOND_MS = 300;
const CRY_MS = 300;

/** Two wide sweeps of a boss, one after the other. They also hit around corners, and break shields. */
export class Cut extends GiftSkill {
  protected override readonly restMs = 400;

  protected override work(row: SkillRow): void {
    this.sweep(row);
    this.after(SECOND_MS, () => this.sweep(row));
  }

  private sweep(row: SkillRow): void {
    for (const hider of this.hiders) {
      if (!hider.stateSystem.canBeAttack() || !isOnLevel(this.entity, hider) || !isInSector(this.entity, row, hider)) continue;
      const { skinCfg } = hider.roleData;
      if ('hitSound' in skinCfg) playSound(hider, skinCfg.hitSound, CRY_MS);
      playSound(hider, row.hitSound);
      hider.skillSystem.beAttack(this.skill.clone());
      hider.attrSystem.removeBuffById(BuffId.Shield);
    }
  }
}
