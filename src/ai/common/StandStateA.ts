import { RoleAni } from '../../world/entity/clips.ts';
import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';

/** Makes a hider stand still while no other branch of its tree has something to do. */
export class StandStateA extends BaseRoleAction {
  override enter(): void {
    this.entity.playAni(RoleAni.stand, { restart: true });
  }
}
