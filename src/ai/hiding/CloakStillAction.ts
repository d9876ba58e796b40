import { RoleAni } from '../../world/entity/clips.ts';
import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';

/** A cloaked hider crouches and doesn't move. */
export class CloakStillAction extends BaseRoleAction {
  override execute(): BTStatus {
    const { entity } = this;
    entity.stateSystem.isMove = entity.stateSystem.beAttackMove = false;
    void entity.playAni(RoleAni.stand_slip, true);
    entity.changeTotransParent(true);
    return BTStatus.Running;
  }
}
