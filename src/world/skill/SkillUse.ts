import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';

/** What AI must know of a skill beyond the numbers of its row. */
export interface SkillUse {
  /** Whether it's good for something now. Without it, it always is. */
  isOfUse?(user: BaseRoleEntity): boolean;
  /** Nobody steps back for it. */
  readonly isFromAfar?: boolean;
}
