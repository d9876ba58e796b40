import { GameConst } from '../../shell/GameConst.ts';
import { SkillKind } from '../../world/skill/SkillSystem.ts';
import { BossCondition } from './BossCondition.ts';

/** Whether the boss's rope is ready, and there's a hider to tow. */
export class CanTracCondition extends BossCondition {
  override check(): boolean {
    return (GameConst.noTractionCd || this.entity.skillSystem.canPlaySkill(SkillKind.Traction)) && this.candidate.value !== null;
  }
}
