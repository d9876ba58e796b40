import { RoleAni } from '../../world/entity/clips.ts';
import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';

/** A hider stands still while no other branch has something to do. */
export class StandStateA extends BaseRoleAction {
  override enter(): void {
    void this.entity.playAni(RoleAni.stand, true, 0, false, true);
  }
}
