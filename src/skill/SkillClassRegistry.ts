import { classes, type Constructor } from '../engine/core/classes.ts';
import { buffClasses } from './buffs/buffClasses.ts';
import { reactionClasses } from './reactions/reactionClasses.ts';
import { releaseClasses } from './releases/releaseClasses.ts';

/** By the ids of the rows that they belong to. Rows that differ only in their numbers share a class. */
export type ClassesById = Readonly<Record<number, Constructor>>;

const KINDS: Readonly<Record<string, ClassesById>> = { ReleaseSkill: releaseClasses, BeHitAction: reactionClasses, BuffData: buffClasses };

/** Lets skills, reactions and buffs be found by the ids of their rows: `ReleaseSkill201`, `BeHitAction201`, `BuffData20101`. */
export class SkillClassRegistry {
  static readonly instance = new SkillClassRegistry();

  init(): void {
    for (const [kind, byId] of Object.entries(KINDS)) {
      for (const [id, cls] of Object.entries(byId)) classes.register(kind + id, cls);
    }
  }
}
