import { GameConst } from '../../shell/GameConst.ts';
import { SkillKind } from '../../world/skill/SkillSystem.ts';
import { BossCondition } from './BossCondition.ts';

/** The rope is ready, and there is a hider to tow. */
export class CanTracCondition extends BossCondition {
  override check(): boolean {
    return (GameConst.noTractionCd || this.entity.skillSystem.canPlaySkill(SkillKind.Traction)) && this.candidate.value !== null;
  }
}
