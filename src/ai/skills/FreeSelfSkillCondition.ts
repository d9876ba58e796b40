import { Hider, SelfSkillCondition } from './SelfSkillCondition.ts';

/** Whether a hider's own skill is ready and useful now, while the hider isn't in a hide point. */
export class FreeSelfSkillCondition extends SelfSkillCondition {
  override check(): boolean {
    return this.isReady && !this.isUsingProp && this.isWorthIt() && !this.isOneOf(Hider.Vanessa) && !this.entity.stateSystem.isHide;
  }
}
