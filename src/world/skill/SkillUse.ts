import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';

/** What AI must know about a skill, beyond the values of its row. */
export interface SkillUse {
  /** Whether the skill would be useful now. If missing, it always is. */
  isOfUse?(user: BaseRoleEntity): boolean;
  /** Whether the skill works from a distance, so that AI doesn't step back before it. */
  readonly isFromAfar?: boolean;
}
