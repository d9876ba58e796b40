import { RoleAni } from '../../world/entity/clips.ts';
import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';

/** Stands there until something better turns up. */
export class StandStateA extends BaseRoleAction {
  override enter(): void {
    void this.entity.playAni(RoleAni.stand, true, 0, false, true);
  }
}
