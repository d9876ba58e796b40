import { classes } from '../../src/engine/core/classes.ts';
import { SkillClassRegistry } from '../../src/skill/SkillClassRegistry.ts';

SkillClassRegistry.instance.init();

/** The classes that skills and buffs are made of, by the names under which the game looks for them. */
export const skillClasses: ReadonlySet<string> = new Set(classes.names().filter(name => /^(ReleaseSkill|BeHitAction|BuffData)\d/.test(name)));
