import { GameManager } from '../../match/GameManager.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ConfigTables } from '../../services/config/ConfigTables.ts';
import { SOUL_CRYSTALS } from '../../services/config/knownGoods.ts';
import type { BountyPhaseRow, BountyTaskRow } from '../../services/config/rows/rewards.ts';
import { UserData } from '../../services/UserData.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { MoneyTaskListUI } from '../../ui/item/MoneyTaskListUI.ts';
import { hasClaimedWithin, markClaim } from './lastClaim.ts';

const TRACK = 253;
const QUOTAS_SHOWN = 3;
const TAP_MS = 100;
const HASTE_MS = 1000;

type Cell = ReturnType<MoneyTaskList['taskList']['getCell']> & object;

/** Rewarded videos fill a pool of soul crystals, which is paid out in steps. */
export class MoneyTaskList extends MoneyTaskListUI {
  private quotas: readonly BountyPhaseRow[] = [];

  override onAwake(): void {
    this.refreshSortedListMoneyTask();
    this.collectList.selectHandler(this, () => this.collectList.refresh());
    this.InitGetCollect();
    this.regClick(this.btn_OK, this.getCollect);
    this.regEvent(EventName.REFRESH_PANEL_ITEMS, this.refreshSortedListMoneyTask);
  }

  refreshSortedListMoneyTask(): void {
    const tasks = GameManager.instance.getSortTaskList(ConfigMgr.instance.getbountyTaskArr(), 'Money') ?? ConfigMgr.instance.getbountyTaskArr();
    this.taskList.show(tasks, (cell, task) => this.onRenderHandler(cell, task));
    this.refreshCollecList();
  }

  /** Shows the pool and the next steps. */
  refreshCollecList(): void {
    const user = UserData.instance;
    const steps = ConfigMgr.instance.list(ConfigTables.bountyTaskReceivePhase);
    this.quotas = steps.filter(({ id }) => !user.hasMoneyReceivePhase(id)).slice(0, QUOTAS_SHOWN);
    this.collectMoney.text = `×${user.collectMoney}`;
    this.collectList.show(this.quotas, (cell, { bountyReceiveQuota }, i) => {
      cell.collectCount.text = String(bountyReceiveQuota);
      cell.selecIcon.visible = i === this.collectList.selectedIndex;
    });
  }

  OnOK({ id, typeField, relatedValue, rewardNum, gainPathway }: BountyTaskRow): void {
    const user = UserData.instance;
    if (user.getTaskNum(typeField) < relatedValue) {
      if (!hasClaimedWithin(HASTE_MS)) GameManager.instance.JumpToUiView(gainPathway);
      return;
    }
    if (user.isGetmoneyTaskRw(id)) return;
    markClaim();
    user.adddmoneyTaskRw(id);
    user.collectMoney += rewardNum;
    UIMgr.showTips('灵魂结晶积累增加');
    EventMgr.instance.event(EventName.REFRESH_PANEL_ITEMS);
  }

  /** Pays out the selected step. Each one is paid only once. */
  getCollect(): void {
    const user = UserData.instance;
    const quota = this.quotas[this.collectList.selectedIndex];
    if (this.quotas.length === 0) UIMgr.showTips('领赏额度已用完!');
    else if (!quota) UIMgr.showTips('请选择领赏额度!');
    else if (quota.bountyReceiveQuota > user.collectMoney) UIMgr.showTips('当前累计额度不足以提取');
    else if (UIMgr.openUI(UIConfig.GetRewardView, { arr: [{ num: quota.bountyReceiveQuota, id: SOUL_CRYSTALS }] })) {
      user.setMoneyReceivePhase(quota.id);
      user.collectMoney -= quota.bountyReceiveQuota;
      this.refreshCollecList();
    }
  }

  /** A hidden switch for developers that marks all steps as paid, or as unpaid. */
  private InitGetCollect(): void {
    const show = () => (this.allCollectText.text = this.quotas.length === 0 ? '恢复所有额度' : '花费所有额度');
    show();
    this.regClick(this.getallCollect, () => {
      const all = ConfigMgr.instance.list(ConfigTables.bountyTaskReceivePhase).map(({ id }) => id);
      UserData.instance.moneyReceivePhase = this.quotas.length === 0 ? [] : all;
      this.refreshCollecList();
      show();
    });
  }

  private onRenderHandler(cell: Cell, task: BountyTaskRow): void {
    const { id, title, taskDesc, typeField, relatedValue, rewardNum } = task;
    const done = Math.min(UserData.instance.getTaskNum(typeField), relatedValue);
    const isClaimed = UserData.instance.isGetmoneyTaskRw(id);
    cell.taskName.text = title;
    cell.taskDesc.text = taskDesc;
    // The pool only pays soul crystals, even if a row names something else.
    cell.reward.skin = ConfigMgr.instance.getGoodsImageUrlById(SOUL_CRYSTALS);
    cell.reward_num.text = String(rewardNum);
    cell.task_progress.width = (TRACK * done) / relatedValue;
    cell.task_progress.visible = done > 0;
    cell.task_ProgressNum.text = `${done}/${relatedValue}`;
    cell.btn_ok.skin = `commercializeiii/daily_button_${isClaimed ? 1 : done >= relatedValue ? 2 : 3}.png`;
    cell.iconMask.visible = isClaimed;
    cell.alpha = isClaimed ? 0.6 : 1;
    this.regClick(cell.btn_ok, () => this.OnOK(task), TAP_MS);
  }
}
