import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { distanceBetween, hunterOf } from '../common/figures.ts';

// Reasons for an AI hider not to rescue a teammate now. When the player hunts they don't count, because the player could
// simply wait beside the fallen.

/**
 * Metres. A hunter this near to the fallen guards them. One that runs after somebody else must be nearer, because it has to
 * turn round first.
 */
const ON_GUARD = 6;
const RUNNING_OFF = 4;
/** A helper breaks off this long before the hunter reaches it, because many hunters turn away before. */
const LAST_MOMENT_MS = 1300;
/** A hunter that guards somebody chases a hider who is at most this much farther away, in metres. */
const ADVANCE = 1.5;
/** A hunter's reach in metres, and its speed in metres per millisecond. */
const REACH = 1.5;
const PACE = 0.005;

const isCareful = ({ stateSystem }: BaseRoleEntity) => stateSystem.gameMgr.isPattern(PatternType.Normal);

/** Whether a hunter guards the fallen friend. */
export function isGuarded(friend: BaseRoleEntity, helper: BaseRoleEntity): boolean {
  return isCareful(helper) && helper.stateSystem.gameMgr.monsterCampEntities.some(hunter => {
    const prey = hunter.hatredSystem?.target;
    const isRunningOff = prey && prey !== helper;
    return !hunter.isPause && hunter.sp.active && distanceBetween(hunter, friend) < (isRunningOff ? RUNNING_OFF : ON_GUARD);
  });
}

/** Whether a hunter is about to reach the helper before the rescue is done. */
export function isCaught(helper: BaseRoleEntity, msLeft = Infinity): boolean {
  const hunter = isCareful(helper) ? hunterOf(helper, helper.stateSystem.gameMgr.monsterCampEntities) : undefined;
  return hunter !== undefined && (distanceBetween(hunter, helper) - REACH) / PACE < Math.min(msLeft, LAST_MOMENT_MS);
}

/** The hunter leaves the fallen for the helper. */
export function isLured(helper: BaseRoleEntity, friend: BaseRoleEntity): boolean {
  const hunter = hunterOf(helper, helper.stateSystem.gameMgr.monsterCampEntities);
  return hunter !== undefined && distanceBetween(hunter, helper) < distanceBetween(hunter, friend) + ADVANCE;
}
