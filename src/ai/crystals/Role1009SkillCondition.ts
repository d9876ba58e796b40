import { SelfSkillCondition } from '../skills/SelfSkillCondition.ts';

/** The model of the hider who is especially good at crystals. */
const MASTER = 'r_1009_1';

/** Whether the master of crystals should use his skill, which he does before he starts to fill a crystal. */
export class Role1009SkillCondition extends SelfSkillCondition {
  override check(): boolean {
    return this.isReady && !this.isUsingProp && !this.entity.stateSystem.isControlMachine && this.entity.sp.name === MASTER;
  }
}
