import { Hider, SelfSkillCondition } from './SelfSkillCondition.ts';

/** A hider's own skill is ready and of use now, and the hider isn't in a hide point. */
export class FreeSelfSkillCondition extends SelfSkillCondition {
  override check(): boolean {
    return this.isReady && !this.isUsingProp && this.isWorthIt() && !this.isOneOf(Hider.Vanessa) && !this.entity.stateSystem.isHide;
  }
}
