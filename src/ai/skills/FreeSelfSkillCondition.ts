import { Hider, SelfSkillCondition } from './SelfSkillCondition.ts';

/** A hider uses its skill whenever that's worth it, unless it sits in a hide point. */
export class FreeSelfSkillCondition extends SelfSkillCondition {
  override check(): boolean {
    return this.isReady && !this.isUsingProp && this.isWorthIt() && !this.isOneOf(Hider.Vanessa) && !this.entity.stateSystem.isHide;
  }
}
