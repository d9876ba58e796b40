import { BuffId } from '../../world/skill/BuffId.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** A hider has cloaked itself a moment ago, and should stand still. */
export class HidingSkillBuffCondition extends EntityCondition {
  override check(): boolean {
    const { skillSystem, attrSystem } = this.entity;
    return skillSystem.isuseSkillCangni && attrSystem.hasBuff(BuffId.Cloaked);
  }
}
