import type { Image } from '../../engine/ui/Image.ts';
import { GameManager } from '../../match/GameManager.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { DailyTaskRow } from '../../services/config/rows/rewards.ts';
import { UserData } from '../../services/UserData.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { TaskListUI } from '../../ui/item/TaskListUI.ts';
import { bindShine } from '../bindShine.ts';
import { hasClaimedWithin, markClaim } from './lastClaim.ts';

const BOXES = [1, 2, 3, 4, 5] as const;
const POINTS_A_BOX = 30;
const TRACK = 321;
/**
 * A tap on another task this soon after a claim doesn't leave the list. Includes the second during which a light runs
 * over the button.
 */
const HASTE_MS = 2000;

const button = (kind: 'claim' | 'go' | 'closed' | 'claimed') => `commercializeIV/task_button_${{ claim: 1, go: 3, closed: 4, claimed: 5 }[kind]}.png`;

type Cell = ReturnType<TaskList['taskList']['getCell']> & object;

/** The daily tasks. They give points, and points open boxes. Both start again each day. */
export class TaskList extends TaskListUI {
  override onAwake(): void {
    this.refreshSortedListDailyTask();
    this.regEvent(EventName.REFRESH_PANEL_ITEMS, this.refreshSortedListDailyTask);
  }

  refreshSortedListDailyTask(): void {
    const tasks = GameManager.instance.getSortTaskList(ConfigMgr.instance.getDailyTaskArr(), 'DailyTask') ?? ConfigMgr.instance.getDailyTaskArr();
    this.taskList.show(tasks, (cell, task) => this.onRenderHandler(cell, task));
    this.initLeftBox();
    EventMgr.instance.event(EventName.RED_POINT_REFRESH);
  }

  /** Shows the boxes that the day's points have opened. */
  initLeftBox(): void {
    const user = UserData.instance;
    this.lever_Lab.text = String(user.dailyTaskExp);
    for (const i of BOXES) {
      const { goodsID, goodsName, goodsNum, needActivation } = ConfigMgr.instance.getDailyTaskRewardCfg()![i]!;
      this[`par${i}`].skin = ConfigMgr.instance.getGoodsImageUrlById(goodsID);
      this[`name${i}`].text = `${goodsName}×${goodsNum}`;
      this[`grade${i}`].text = String(needActivation);
      this[`lv_num${i}`].text = String(goodsNum);
      this.showBoxButton(i, this[`btn${i}`]);
    }
  }

  /** Claims the reward of a finished task. For an unfinished one it leads home, where matches begin. `wasDone`: the list shows it as finished. */
  OnOK({ id, typeField, relatedValue, dailyActivity }: DailyTaskRow, wasDone = false): void {
    const user = UserData.instance;
    if (user.getTaskNum(typeField) < relatedValue) {
      // The list was drawn before midnight, when all tasks start again.
      if (wasDone) this.refreshSortedListDailyTask();
      else if (!hasClaimedWithin(HASTE_MS)) UIMgr.closeUI(UIConfig.TaskMgrView);
      return;
    }
    if (user.isGetDailyTaskRw(id)) return;
    markClaim();
    user.addDailyTaskRw(id);
    user.dailyTaskExp += dailyActivity;
    UIMgr.showTips(`获得${dailyActivity}积分！`);
    SoundMgr.instance.playSoundByName('promptActivity');
    EventMgr.instance.event(EventName.REFRESH_PANEL_ITEMS);
  }

  /** A box only counts as taken if the popup has opened, because the popup credits it. */
  dailyreward(box: number): void {
    const user = UserData.instance;
    if (user.isGetdailyTaksExpRw(box)) return;
    if (user.dailyTaskExp < box * POINTS_A_BOX) {
      UIMgr.showTips(`需要达到${box * POINTS_A_BOX}积分`);
      // The day may have changed since the screen was drawn, so the box is closed again.
      this.refreshSortedListDailyTask();
      return;
    }
    const { goodsNum, goodsID } = ConfigMgr.instance.getDailyTaskRewardCfg()![box]!;
    if (!UIMgr.openUI(UIConfig.GetRewardView, { arr: [{ num: goodsNum, id: goodsID }] })) return;
    user.adddailyTaksExpRw(box);
    this.refreshSortedListDailyTask();
  }

  private showBoxButton(box: number, picture: Image): void {
    const isTaken = UserData.instance.isGetdailyTaksExpRw(box);
    const isOpen = UserData.instance.dailyTaskExp >= box * POINTS_A_BOX;
    picture.disabled = isTaken;
    picture.skin = button(isTaken ? 'claimed' : isOpen ? 'claim' : 'closed');
    bindShine(this, picture, () => this.dailyreward(box));
  }

  private onRenderHandler(cell: Cell, task: DailyTaskRow): void {
    const { id, title, taskDesc, typeField, relatedValue, dailyActivity } = task;
    const done = Math.min(UserData.instance.getTaskNum(typeField), relatedValue);
    const isClaimed = UserData.instance.isGetDailyTaskRw(id);
    cell.taskName.text = title;
    cell.taskDesc.text = taskDesc;
    cell.reward_num.text = String(dailyActivity);
    cell.task_progress.width = (TRACK * done) / relatedValue;
    cell.task_progress.visible = done > 0;
    cell.task_ProgressNum.text = `${done}/${relatedValue}`;
    cell.btn_ok.skin = button(isClaimed ? 'claimed' : done >= relatedValue ? 'claim' : 'go');
    cell.btn_ok.disabled = cell.iconMask.visible = isClaimed;
    cell.alpha = isClaimed ? 0.6 : 1;
    bindShine(this, cell.btn_ok, () => this.OnOK(task, done >= relatedValue));
  }
}
