import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';

/** Ends a blow to which the figure has no reaction. Otherwise the branch for blows would start again and again, and interrupt all others. */
export class EndBlowAction extends BaseRoleAction {
  override execute(): BTStatus {
    this.entity.skillSystem.lastBeAttkSkill = null;
    return BTStatus.Success;
  }
}
