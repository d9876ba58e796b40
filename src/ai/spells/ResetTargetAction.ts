import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';

/** Clears all targets of a hider, because it was hit or is being controlled. */
export class ResetTargetAction extends BaseRoleAction {
  private readonly arrivals = [
    this.slot(BTDataName.ArriveAtTargetHidePoint),
    this.slot(BTDataName.ArriveAtTargetMachine),
    this.slot(BTDataName.ArriveAtTargetPortal),
  ];
  private readonly hidePoint = this.slot(BTDataName.TargetHidePoint);
  /** The hide point in which the hider sits. It's kept, so that the hider comes out as soon as possible. */
  private readonly hiddenIn = this.slot(BTDataName.ExTargetHidePoint);
  private readonly crystal = this.slot(BTDataName.TargetMahine);
  private readonly prop = this.slot(BTDataName.PickProp);
  private readonly skill = this.slot(BTDataName.roleSelfSkill);

  override enter(): void {
    const { entity, match, hidePoint, hiddenIn, crystal } = this;
    for (const arrival of this.arrivals) arrival.value = false;
    entity.sp.active = true;
    if (this.isMainRole()) match.keyBoardInput.click_SneakBtn = false;
    for (const point of [hidePoint.value, hiddenIn.value]) point?.leave(entity);
    this.prop.value?.showSp(false); // it's already in the player's bag
    this.prop.value = hidePoint.value = crystal.value = this.skill.value = null;
  }

  override execute(): BTStatus {
    return BTStatus.Success;
  }
}
