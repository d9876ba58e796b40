import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { UserData } from '../services/UserData.ts';

const SIGN_DAYS = 7;
const TASK_STEPS = [1, 2, 3, 4, 5];
const POINTS_A_STEP = 30;

/** Whether today's sign-in gift can be claimed. */
export function isSignInDue(): boolean {
  const user = UserData.instance;
  return user.canSign && user.getSignDay() <= SIGN_DAYS;
}

/** Whether a daily task or a box for the day's points can be claimed. */
export function isTaskRewardDue(): boolean {
  const user = UserData.instance;
  const isDone = ConfigMgr.instance.getDailyTaskArr().some(({ id, typeField, relatedValue }) => !user.isGetDailyTaskRw(id) && user.getTaskNum(typeField) >= relatedValue);
  return isDone || TASK_STEPS.some(step => user.dailyTaskExp >= step * POINTS_A_STEP && !user.isGetdailyTaksExpRw(step));
}

/** Whether the player has enough chips for a missing skin. */
export function isSkinAffordable(): boolean {
  const user = UserData.instance;
  const chips = Object.values(ConfigMgr.instance.getSkinChipscfg() ?? {});
  return chips.some(({ id, exchangeNum, roleID }) => user.getprops(id) >= exchangeNum && !user.hasSkin(roleID));
}
