import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { distanceBetween, hunterOf } from '../common/figures.ts';

// Reasons why an AI hider doesn't rescue a teammate now. They don't apply when the player hunts, because the player
// could simply wait next to the fallen hider.

/** A hunter this close to the fallen hider guards it, in metres. */
const ON_GUARD = 6;
/**
 * Like `ON_GUARD`, for a hunter that runs after somebody else. It's smaller, because the hunter has to turn around
 * first.
 */
const RUNNING_OFF = 4;
/** A helper stops this long before the hunter reaches it. It isn't sooner, because many hunters turn away. */
const LAST_MOMENT_MS = 1300;
/** A hunter that guards somebody chases another hider that is at most this much farther away, in metres. */
const ADVANCE = 1.5;
/** A hunter that is closer than this keeps a hider from setting out, in metres. */
const TOO_CLOSE = 8.5;
/** The reach of a hunter, in metres. */
const REACH = 1.5;
/** The speed of a hunter, in metres per millisecond. */
const PACE = 0.005;

const isCareful = ({ stateSystem }: BaseRoleEntity) => stateSystem.gameMgr.isPattern(PatternType.Normal);

/** The hunters, minions and puppets that this helper avoids. */
function threatsTo(helper: BaseRoleEntity): readonly BaseRoleEntity[] {
  return isCareful(helper) ? helper.stateSystem.gameMgr.monsterCampEntities.filter(({ isPause, sp }) => !isPause && sp.active) : [];
}

/** Whether a hunter guards the fallen friend. */
export function isGuarded(friend: BaseRoleEntity, helper: BaseRoleEntity): boolean {
  return threatsTo(helper).some(hunter => {
    const prey = hunter.hatredSystem?.target;
    const isRunningOff = prey && prey !== helper;
    return distanceBetween(hunter, friend) < (isRunningOff ? RUNNING_OFF : ON_GUARD);
  });
}

/**
 * Whether a hunter is close to the helper, and closer than the fallen friend. If the helper set out now, it would soon turn
 * back, because a hunter that is near several hiders often changes its target.
 */
export function isBarred(friend: BaseRoleEntity, helper: BaseRoleEntity): boolean {
  const most = Math.min(TOO_CLOSE, distanceBetween(friend, helper));
  return threatsTo(helper).some(hunter => distanceBetween(hunter, helper) < most);
}

/** Whether a hunter is about to reach the helper before the rescue is done. */
export function isCaught(helper: BaseRoleEntity, msLeft = Infinity): boolean {
  const hunter = isCareful(helper) ? hunterOf(helper, helper.stateSystem.gameMgr.monsterCampEntities) : undefined;
  return hunter !== undefined && (distanceBetween(hunter, helper) - REACH) / PACE < Math.min(msLeft, LAST_MOMENT_MS);
}

/** Whether the hunter leaves the fallen hider to chase the helper. */
export function isLured(helper: BaseRoleEntity, friend: BaseRoleEntity): boolean {
  const hunter = hunterOf(helper, helper.stateSystem.gameMgr.monsterCampEntities);
  return hunter !== undefined && distanceBetween(hunter, helper) < distanceBetween(hunter, friend) + ADVANCE;
}
