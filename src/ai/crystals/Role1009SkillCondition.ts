import { SelfSkillCondition } from '../skills/SelfSkillCondition.ts';

/** The model of the hider who masters crystals. */
const MASTER = 'r_1009_1';

/** The master of crystals uses his skill before he begins with one. */
export class Role1009SkillCondition extends SelfSkillCondition {
  override check(): boolean {
    return this.isReady && !this.isUsingProp && !this.entity.stateSystem.isControlMachine && this.entity.sp.name === MASTER;
  }
}
