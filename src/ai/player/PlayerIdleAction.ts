import { RoleAni } from '../../world/entity/clips.ts';
import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';

/** Plays the animation of the standing or crouching player. */
export class PlayerIdleAction extends BaseRoleAction {
  private readonly input = this.slot(BTDataName.KeyBoradInput);

  override execute(): BTStatus {
    const isSneaking = this.input.value!.click_SneakBtn;
    this.entity.stateSystem.isSneak = isSneaking;
    this.entity.playAni(isSneaking ? RoleAni.stand_slip : RoleAni.stand);
    return BTStatus.Running;
  }
}
