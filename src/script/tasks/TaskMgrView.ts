import { stage } from '../../engine/stage/stage.ts';
import { AndroidMgr } from '../../services/AndroidMgr.ts';
import { UmengPlatform } from '../../services/UmengPlatform.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { TaskMgrViewUI } from '../../ui/view/TaskMgrViewUI.ts';
import { fitContent } from '../fitContent.ts';
import { playBack } from '../playBack.ts';
import { isTaskRewardDue } from '../redPoints.ts';
import { throughBlack } from '../throughBlack.ts';

const TAP_MS = 100;
const DAILY = 1;
const BOUNTY = 2;
const ACHIEVEMENTS = 3;

/** The study, with tabs for several kinds of tasks. Only the daily tasks are available yet. */
export class TaskMgrView extends TaskMgrViewUI {
  /** `isindex`: opened from the home screen, to which it returns through a black page. The other two select a tab. */
  declare dataSource: { isindex?: boolean; achievementTask?: boolean; jumpTaskMgr?: boolean } | undefined;
  selectTab = -1;

  override onAwake(): void {
    fitContent(this, this.contentView);
    const { achievementTask, jumpTaskMgr } = this.dataSource ?? {};
    this.changeTab(achievementTask ? ACHIEVEMENTS : jumpTaskMgr ? BOUNTY : DAILY);
    this.checkRedPoint();
    AndroidMgr.showWW();
    this.addEvent();
    // Two fingers would claim two things at once. Matches switch it on again.
    stage.multiTouch = false;
    UmengPlatform.trackEvent('outside', { outside_in: '5' });
  }

  addEvent(): void {
    this.regClick(this.btn_close, this.onExit);
    this.regClick(this.box_daliyTask, () => this.changeTab(DAILY), TAP_MS);
    this.regClick(this.box_moneyTask, () => this.changeTab(BOUNTY), TAP_MS);
    this.regClick(this.box_achievementTask, () => this.changeTab(ACHIEVEMENTS), TAP_MS);
    this.regEvent(EventName.RED_POINT_REFRESH, this.checkRedPoint);
  }

  changeTab(tab: number): void {
    if (tab === this.selectTab) return;
    if (tab !== DAILY) {
      UIMgr.showTips('暂未开放，敬请期待');
      return;
    }
    this.selectTab = tab;
    this.btn_daliyTask.skin = 'commercializeIV/task_tab_daily_1.png';
    this.btn_moneyTask.skin = 'commercializeIV/task_tab_career_2.png';
    this.btn_achievementTask.skin = 'commercializeIV/task_tab_bounty_2.png';
    this.dailyList.visible = true;
  }

  checkRedPoint(): void {
    this.dailyRed.visible = isTaskRewardDue();
  }

  onExit(): void {
    playBack();
    if (this.dataSource?.isindex) void throughBlack(() => this.leave());
    else this.leave();
  }
}
