import { clock } from '../engine/time/clock.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { BuffId } from '../world/skill/BuffId.ts';
import { RoleType } from '../world/state/RoleType.ts';
import { isNear } from './reach.ts';

// Conditions under which an AI uses skills that it would otherwise often waste.

/** The reach of a prayer, as in `cfg/skill.json`. */
const PRAYER_REACH = 4;
const ON_HIS_FEET_MS = 1000;

const hidersOf = ({ bttree }: BaseRoleEntity) => bttree.database.getDataByName('PlayerCampEntities') ?? [];

/** Whether the boss is hunting a hider, because its special skills have no effect on robots. */
export const huntsHider = ({ hatredSystem }: BaseRoleEntity): boolean => hatredSystem?.target?.roleData.type === RoleType.Player;

/**
 * Whether the target has been on its feet for a moment since the last blow. Otherwise ranged attacks would never let it
 * escape.
 */
export const letsGetUp = ({ hatredSystem }: BaseRoleEntity): boolean => {
  const { beAttackMove = false, reactedUntil = -Infinity } = hatredSystem?.target?.stateSystem ?? {};
  return !beAttackMove && clock.currTimer - reactedUntil > ON_HIS_FEET_MS;
};

/** Whether any hider is on a puppet string, because the boss's call only affects those. */
export const holdsStrings = (boss: BaseRoleEntity): boolean => hidersOf(boss).some(({ attrSystem }) => attrSystem.hasBuff(BuffId.PuppetString));

/** Whether a hider nearby has a harmful buff, which a prayer would remove. */
export const hasEvilsNear = (hider: BaseRoleEntity): boolean =>
  hidersOf(hider).some(other => other.attrSystem.buffs.some(({ cfg }) => cfg.buffStateType > 0) && isNear(hider, other, PRAYER_REACH));
