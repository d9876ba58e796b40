import { MonsterAni } from '../../world/entity/clips.ts';
import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';

/** A hunter stands still. */
export class StandStateB extends BaseRoleAction {
  override enter(): void {
    this.entity.stateSystem.isMove = false;
    void this.entity.playAni(MonsterAni.stand, true);
  }
}
