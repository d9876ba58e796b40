import { BuffId } from '../../world/skill/BuffId.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whether a hider has just cloaked itself, and should stand still. */
export class HidingSkillBuffCondition extends EntityCondition {
  override check(): boolean {
    const { skillSystem, attrSystem } = this.entity;
    return skillSystem.isuseSkillCangni && attrSystem.hasBuff(BuffId.Cloaked);
  }
}
