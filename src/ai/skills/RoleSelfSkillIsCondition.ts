import { SelectedSkillCondition } from './SelectedSkillCondition.ts';

/** Whether a hider is about to use its own skill, and it's the given one. */
export class RoleSelfSkillIsCondition extends SelectedSkillCondition {
  constructor(skillId: number) {
    super(skillId, 'roleSelfSkill');
  }
}
