import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whether the figure is still reacting to a blow. */
export class IsBeAttackedCondition extends EntityCondition {
  override check(): boolean {
    const { beAttkSkills, lastBeAttkSkill } = this.entity.skillSystem;
    return beAttkSkills.length > 0 && lastBeAttkSkill !== null;
  }
}
