import { Hider, SelfSkillCondition } from '../skills/SelfSkillCondition.ts';

const HELPFUL = [Hider.Leyao, Hider.Awu, Hider.Hannah, Hider.Morpheus, Hider.Wenlinsha, Hider.Jenny, Hider.Lillian];

/** A skill that helps with a rescue is used before it. */
export class RescueSkillCondition extends SelfSkillCondition {
  override check(): boolean {
    return this.isReady && this.isWorthIt() && this.isOneOf(...HELPFUL);
  }
}
