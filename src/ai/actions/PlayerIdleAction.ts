import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { RoleAni } from '../../world/entity/clips.ts';
import type { KeyBoardInput } from '../../world/state/KeyBoardInput.ts';
import { BaseAction } from '../../world/tree/BaseAction.ts';
import type { BTDatabase } from '../../world/tree/BTDatabase.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';

/** The player stands, upright or crouching. */
export class PlayerIdleAction extends BaseAction {
  private entity!: BaseRoleEntity;
  private keyBoardInput!: KeyBoardInput;

  override activate(database: BTDatabase): void {
    super.activate(database);
    this.entity = database.getDataByName<BaseRoleEntity>(BTDataName.SelfEntity)!;
    this.keyBoardInput = database.getDataByName<KeyBoardInput>(BTDataName.KeyBoradInput)!;
  }

  override execute(): BTStatus {
    const isSneaking = this.keyBoardInput.click_SneakBtn;
    this.entity.stateSystem.isSneak = isSneaking;
    void this.entity.playAni(isSneaking ? RoleAni.stand_slip : RoleAni.stand, true);
    return BTStatus.Running;
  }
}
