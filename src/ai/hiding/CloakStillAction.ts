import { RoleAni } from '../../world/entity/clips.ts';
import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';

/** Makes a cloaked hider crouch without moving. */
export class CloakStillAction extends BaseRoleAction {
  override execute(): BTStatus {
    const { entity } = this;
    entity.stateSystem.isMove = entity.stateSystem.beAttackMove = false;
    entity.playAni(RoleAni.stand_slip);
    entity.changeTotransParent(true);
    return BTStatus.Running;
  }
}
