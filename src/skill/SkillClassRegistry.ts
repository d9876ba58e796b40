import { classes, type Constructor } from '../engine/core/classes.ts';
import { SkillSystem } from '../world/skill/SkillSystem.ts';
import { buffClasses } from './buffs/buffClasses.ts';
import { skills } from './skills.ts';

/**
 * Registers the classes of skills, reactions and buffs under names with their rows' ids: `ReleaseSkill201`,
 * `BeHitAction201`, `BuffData20101`.
 */
export class SkillClassRegistry {
  static readonly instance = new SkillClassRegistry();

  init(): void {
    for (const [id, { use, reaction }] of Object.entries(skills)) {
      register(`ReleaseSkill${id}`, use);
      register(`BeHitAction${id}`, reaction);
    }
    for (const [id, buff] of Object.entries(buffClasses)) register(`BuffData${id}`, buff);
    SkillSystem.uses = skills;
  }
}

function register(name: string, cls: Constructor | undefined): void {
  if (cls) classes.register(name, cls);
}
