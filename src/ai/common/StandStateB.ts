import { MonsterAni } from '../../world/entity/clips.ts';
import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';

/** Makes a hunter stand still. */
export class StandStateB extends BaseRoleAction {
  override enter(): void {
    this.entity.stateSystem.isMove = false;
    this.entity.playAni(MonsterAni.stand);
  }
}
