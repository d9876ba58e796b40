import { SkillKind } from '../../world/skill/SkillSystem.ts';
import { BossCondition } from './BossCondition.ts';

/** Somebody lies there, and a circle can be made. */
export class CanTransFallTargetCondition extends BossCondition {
  override check(): boolean {
    return this.fallen.value !== null && this.entity.skillSystem.canPlaySkill(SkillKind.Conversion);
  }
}
