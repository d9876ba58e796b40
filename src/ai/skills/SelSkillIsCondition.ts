import { SelectedSkillCondition } from './SelectedSkillCondition.ts';

export class SelSkillIsCondition extends SelectedSkillCondition {
  constructor(skillId: number) {
    super(skillId, 'SelSkill');
  }
}
