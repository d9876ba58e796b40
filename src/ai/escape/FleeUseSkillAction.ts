import { BTDataName } from '../../world/tree/BTDataName.ts';
import { UseSelfSkillAction } from '../skills/UseSelfSkillAction.ts';

/** Lets an AI hider use its own skill while it flees. Afterwards it chooses a new hide point. */
export class FleeUseSkillAction extends UseSelfSkillAction {
  private readonly hidePoint = this.slot(BTDataName.TargetHidePoint);

  protected override prepare(): void {
    this.hidePoint.value = null;
  }
}
