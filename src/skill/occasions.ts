import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { BuffId } from '../world/skill/BuffId.ts';
import { RoleType } from '../world/state/RoleType.ts';

// When AI finds a skill of use that would often be used for nothing.

/** Of `cfg/skill.json`: as far as a prayer is heard. */
const PRAYER_REACH = 4;

const hidersOf = ({ bttree }: BaseRoleEntity) => bttree.database.getDataByName('PlayerCampEntities') ?? [];
const distance = (one: BaseRoleEntity, other: BaseRoleEntity) => one.sp.transform.position.distanceTo(other.sp.transform.position);

/** Gifts do nothing to a robot; blows do. */
export const huntsHider = ({ hatredSystem }: BaseRoleEntity): boolean => hatredSystem?.target?.roleData.type === RoleType.Player;

/** The call is heard by those whom a blow has put on a string. */
export const holdsStrings = (boss: BaseRoleEntity): boolean => hidersOf(boss).some(({ attrSystem }) => attrSystem.hasBuff(BuffId.PuppetString));

/** A prayer takes evils off those who are near. */
export const hasEvilsNear = (hider: BaseRoleEntity): boolean =>
  hidersOf(hider).some(other => other.attrSystem.buffs.some(({ cfg }) => cfg.buffStateType > 0) && distance(hider, other) < PRAYER_REACH);
