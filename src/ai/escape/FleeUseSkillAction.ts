import { BTDataName } from '../../world/tree/BTDataName.ts';
import { UseSelfSkillAction } from '../skills/UseSelfSkillAction.ts';

/** The same on the run. Afterwards it thinks anew of where to hide. */
export class FleeUseSkillAction extends UseSelfSkillAction {
  private readonly hidePoint = this.slot(BTDataName.TargetHidePoint);

  protected override prepare(): void {
    this.hidePoint.value = null;
  }
}
