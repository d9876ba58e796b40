import { Hider, SelfSkillCondition } from '../skills/SelfSkillCondition.ts';

const HELPFUL = [Hider.Leyao, Hider.Awu, Hider.Hannah, Hider.Morpheus, Hider.Wenlinsha, Hider.Jenny, Hider.Lillian];

/** Whether a hider has a skill that helps with the rescue, and can use it before it starts. */
export class RescueSkillCondition extends SelfSkillCondition {
  override check(): boolean {
    return this.isReady && this.isWorthIt() && this.isOneOf(...HELPFUL);
  }
}
