import { SkillKind } from '../../world/skill/SkillSystem.ts';
import { BossCondition } from './BossCondition.ts';

/** Whether a hider lies on the floor, and the boss's circle is ready. */
export class CanTransFallTargetCondition extends BossCondition {
  override check(): boolean {
    return this.fallen.value !== null && this.entity.skillSystem.canPlaySkill(SkillKind.Conversion);
  }
}
