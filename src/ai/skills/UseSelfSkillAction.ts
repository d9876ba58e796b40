import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { readySelfSkill } from './readySelfSkill.ts';

/** Chooses an AI hider's own skill. The skill's own leaf uses it in the next frame. */
export class UseSelfSkillAction extends BaseRoleAction {
  private readonly chosen = this.slot(BTDataName.roleSelfSkill);

  override execute(): BTStatus {
    const skill = readySelfSkill(this.entity);
    if (skill) {
      this.prepare();
      this.chosen.value = skill;
    }
    return BTStatus.Running;
  }

  protected prepare(): void {}
}
