import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';

/** Keeps a hider in its hide point as long as a hunter is after it. */
export class HidingAction extends BaseRoleAction {
  private readonly target = this.slot(BTDataName.TargetHidePoint);
  private readonly hiddenIn = this.slot(BTDataName.ExTargetHidePoint);
  private readonly isThere = this.slot(BTDataName.ArriveAtTargetHidePoint);

  override enter(): void {
    this.hiddenIn.value = this.target.value;
    this.setHidden(true);
  }

  /** Shows the figure again. `ExHideAction` hides it in the same frame, so it isn't visible. */
  override exit(): void {
    this.target.value = null;
    this.isThere.value = false;
    this.setHidden(false);
  }

  private setHidden(isHidden: boolean): void {
    this.entity.stateSystem.isHide = isHidden;
    this.entity.sp.active = !isHidden;
  }
}
