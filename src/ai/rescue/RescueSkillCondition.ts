import { Hider, SelfSkillCondition } from '../skills/SelfSkillCondition.ts';

const HELPFUL = [Hider.Leyao, Hider.Awu, Hider.Hannah, Hider.Morpheus, Hider.Wenlinsha, Hider.Jenny, Hider.Lillian];

/** A hider has a skill that helps with a rescue, and can use it before. */
export class RescueSkillCondition extends SelfSkillCondition {
  override check(): boolean {
    return this.isReady && this.isWorthIt() && this.isOneOf(...HELPFUL);
  }
}
