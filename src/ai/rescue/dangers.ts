import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { distanceBetween, hunterOf } from '../common/figures.ts';

// When helping the fallen can't work just now. In the hunter's match friends come whoever looks on: there he would only wait.

/** Metres. A hunter so near to the fallen would be back too soon; one that runs after somebody else has to turn round first. */
const ON_GUARD = 7;
const RUNNING_OFF = 4;
/** A helper runs at the last moment: many a hunter turns off before. */
const LAST_MOMENT_MS = 1300;
/** A boss who guards somebody turns on whoever is hardly farther off than he. */
const ADVANCE = 1.5;
/** Of a hunter: its arm, and metres in a millisecond. */
const REACH = 1.5;
const PACE = 0.005;

const isCareful = ({ stateSystem }: BaseRoleEntity) => stateSystem.gameMgr.isPattern(PatternType.Normal);

/** A hunter stands by the fallen. */
export function isGuarded(friend: BaseRoleEntity, helper: BaseRoleEntity): boolean {
  return isCareful(helper) && helper.stateSystem.gameMgr.monsterCampEntities.some(hunter => {
    const prey = hunter.hatredSystem?.target;
    const isRunningOff = prey && prey !== helper;
    return !hunter.isPause && hunter.sp.active && distanceBetween(hunter, friend) < (isRunningOff ? RUNNING_OFF : ON_GUARD);
  });
}

/** A hunter comes for the helper, and will have him in a moment, before he's done. */
export function isCaught(helper: BaseRoleEntity, msLeft = Infinity): boolean {
  const hunter = isCareful(helper) ? hunterOf(helper, helper.stateSystem.gameMgr.monsterCampEntities) : undefined;
  return hunter !== undefined && (distanceBetween(hunter, helper) - REACH) / PACE < Math.min(msLeft, LAST_MOMENT_MS);
}

/** The hunter leaves the fallen for the helper. */
export function isLured(helper: BaseRoleEntity, friend: BaseRoleEntity): boolean {
  const hunter = hunterOf(helper, helper.stateSystem.gameMgr.monsterCampEntities);
  return hunter !== undefined && distanceBetween(hunter, helper) < distanceBetween(hunter, friend) + ADVANCE;
}
