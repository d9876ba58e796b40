import { Hider, SelfSkillCondition } from '../skills/SelfSkillCondition.ts';

/** Whether a fleeing hider can use its own skill. */
export class SelfSkillReadyCondition extends SelfSkillCondition {
  override check(): boolean {
    return this.isReady && !this.isUsingProp && this.isWorthIt() && !this.isOneOf(Hider.Wenlinsha, Hider.Vanessa);
  }
}
