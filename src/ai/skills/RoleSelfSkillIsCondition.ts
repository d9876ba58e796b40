import { SelectedSkillCondition } from './SelectedSkillCondition.ts';

/** A hider is about to use its own skill, and it's this one. */
export class RoleSelfSkillIsCondition extends SelectedSkillCondition {
  constructor(skillId: number) {
    super(skillId, 'roleSelfSkill');
  }
}
