import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** The last blow came from this skill. */
export class BeAttackedBySkillCondition extends EntityCondition {
  constructor(private readonly skillId: number) {
    super();
  }

  override check(): boolean {
    return this.entity.skillSystem.lastBeAttkSkill?.skillCfg.id === this.skillId;
  }
}
