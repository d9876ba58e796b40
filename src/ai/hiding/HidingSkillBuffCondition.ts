import { EntityCondition } from '../../world/tree/EntityCondition.ts';

const CLOAK_BUFF = 700201001;

/** A hider has cloaked itself, and had better stand still. */
export class HidingSkillBuffCondition extends EntityCondition {
  override check(): boolean {
    const { skillSystem, attrSystem } = this.entity;
    return skillSystem.isuseSkillCangni && attrSystem.hasBuff(CLOAK_BUFF);
  }
}
