import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';

const STUN = 20302;

/** Stunned: nothing goes. */
export class Buff20302Action extends BaseRoleAction {
  override enter(): void {
    void this.entity.playAniByName(ConfigMgr.instance.getBuffCfgById(STUN)!.continueAction);
  }
}
