import { clock } from '../engine/time/clock.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { BuffId } from '../world/skill/BuffId.ts';
import { RoleType } from '../world/state/RoleType.ts';

// When AI finds a skill of use that would often be used for nothing.

/** Of `cfg/skill.json`: as far as a prayer is heard. */
const PRAYER_REACH = 4;
const ON_HIS_FEET_MS = 1000;

const hidersOf = ({ bttree }: BaseRoleEntity) => bttree.database.getDataByName('PlayerCampEntities') ?? [];
const distance = (one: BaseRoleEntity, other: BaseRoleEntity) => one.sp.transform.position.distanceTo(other.sp.transform.position);

/** Gifts do nothing to a robot; blows do. */
export const huntsHider = ({ hatredSystem }: BaseRoleEntity): boolean => hatredSystem?.target?.roleData.type === RoleType.Player;

/** Whom a blow has just thrown gets a moment on his feet: shots from afar would never let him get away. */
export const letsGetUp = ({ hatredSystem }: BaseRoleEntity): boolean => {
  const { beAttackMove = false, feltUntil = -Infinity } = hatredSystem?.target?.stateSystem ?? {};
  return !beAttackMove && clock.currTimer - feltUntil > ON_HIS_FEET_MS;
};

/** The call is heard by those whom a blow has put on a string. */
export const holdsStrings = (boss: BaseRoleEntity): boolean => hidersOf(boss).some(({ attrSystem }) => attrSystem.hasBuff(BuffId.PuppetString));

/** A prayer takes evils off those who are near. */
export const hasEvilsNear = (hider: BaseRoleEntity): boolean =>
  hidersOf(hider).some(other => other.attrSystem.buffs.some(({ cfg }) => cfg.buffStateType > 0) && distance(hider, other) < PRAYER_REACH);
