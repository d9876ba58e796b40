import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whether the figure was last hit by this skill. */
export class BeAttackedBySkillCondition extends EntityCondition {
  constructor(private readonly skillId: number) {
    super();
  }

  override check(): boolean {
    return this.entity.skillSystem.lastBeAttkSkill?.skillCfg.id === this.skillId;
  }
}
