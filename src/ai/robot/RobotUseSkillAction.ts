import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { selfSkillOf } from '../skills/readySelfSkill.ts';

/** Makes a robot throw its rope. */
export class RobotUseSkillAction extends BaseRoleAction {
  private readonly chosen = this.slot(BTDataName.SelSkill);

  override enter(): void {
    this.chosen.value = selfSkillOf(this.entity) ?? null;
    this.entity.resetAni();
  }
}
