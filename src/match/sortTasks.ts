import { UserData } from '../services/UserData.ts';

export interface Task {
  id: number;
  /** The name of the counter in the profile that measures the progress. */
  typeField: string;
  /** The value of this counter that completes the task. */
  relatedValue: number;
}

const CLAIMED: Record<string, (user: UserData, id: number) => boolean> = {
  DailyTask: (user, id) => user.isGetDailyTaskRw(id),
  Money: (user, id) => user.isGetmoneyTaskRw(id),
  raveParty: (user, id) => user.isGetPartyTaskRw(id),
  midauttumn: (user, id) => user.isGetMidTaskRws(id),
  nineTask: (user, id) => user.isGetnineTaskRw(id),
};

/**
 * Sorts tasks: first those whose reward can be claimed, last those where it was. Afterwards `list` itself has only the
 * incomplete ones.
 */
export function getSortTaskList<T extends Task>(list: T[], kind: string): T[] | null {
  const isClaimed = CLAIMED[kind];
  if (!isClaimed) return list;
  try {
    const user = UserData.instance;
    const claimed = list.filter(task => isClaimed(user, task.id)).reverse();
    const open = list.filter(task => !isClaimed(user, task.id));
    const isDone = (task: T) => user.getTaskNum(task.typeField) >= task.relatedValue;
    const unfinished = open.filter(task => !isDone(task));
    list.splice(0, list.length, ...unfinished);
    return [...open.filter(isDone), ...unfinished, ...claimed];
  } catch (error) {
    console.warn(error);
    return null;
  }
}
