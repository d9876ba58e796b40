import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';

const STUN = 20302;

/** Stunned: nothing goes. */
export class Buff20302Action extends BaseRoleAction {
  override enter(): void {
    this.showControls(false);
    void this.entity.playAniByName(ConfigMgr.instance.getBuffCfgById(STUN)!.continueAction);
  }

  override exit(): void {
    this.showControls(true);
  }

  private showControls(isShown: boolean): void {
    if (!this.isMainRole()) return;
    this.hud.showRocker(isShown);
    this.hud.showBtnBox(isShown);
    this.hud.showSneakBtn(isShown);
  }
}
