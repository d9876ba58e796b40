import { Hider, SelfSkillCondition } from '../skills/SelfSkillCondition.ts';

/** Somebody who flees uses what it can do. */
export class SelfSkillReadyCondition extends SelfSkillCondition {
  override check(): boolean {
    return this.isReady && !this.isUsingProp && this.isWorthIt() && !this.isOneOf(Hider.Wenlinsha, Hider.Vanessa);
  }
}
