import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';

/** Stunned: nothing goes. */
export class Buff20302Action extends BaseRoleAction {
  override enter(): void {
    void this.entity.playAniByName(ConfigMgr.instance.getBuffCfgById(BuffId.Stunned)!.continueAction);
  }
}
