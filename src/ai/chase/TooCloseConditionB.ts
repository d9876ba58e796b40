import { BTDataName } from '../../world/tree/BTDataName.ts';
import { reachOf, TooCloseCondition } from './TooCloseCondition.ts';

/** Whether the target is too close for the chosen skill. */
export class TooCloseConditionB extends TooCloseCondition {
  private readonly chosen = this.slot(BTDataName.PreReleaseSkill);

  protected get victim() {
    return this.entity.hatredSystem?.target;
  }

  /** Undefined for skills that work at any distance. */
  protected reach() {
    const skill = this.chosen.value;
    return skill && !this.entity.skillSystem.checkSkillType(skill) ? reachOf(skill, 0.4, 2, 3) : undefined;
  }
}
