import type { Handler } from '../../engine/core/handler.ts';
import { timer } from '../../engine/time/timer.ts';
import type { Label } from '../../engine/ui/Label.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { UIEvent } from '../../engine/ui/UIEvent.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { GameToolViewUI } from './GameToolViewUI.ts';

/** The callbacks of the buttons, which a match sets. */
interface Callbacks {
  RadioClick(): void;
  GetClick(): void;
  changes(): void;
  AddSpeed(): void;
  SprintClick(): void;
  aiPauseClick(hider: number, isPaused: boolean): void;
  BossaiPauseClick(isPaused: boolean): void;
  reviveHpClick(): void;
}

const TAP_AGAIN_MS = 500;

/** The developers' panel: cheats and views of a running match. */
export class GameToolView extends GameToolViewUI {
  readonly callbacks: Partial<Callbacks> = {};
  /** The indices of the hiders that can be paused. */
  private aiArr = [0, 1, 2, 3];
  /** Whether each of these hiders is paused. */
  private aiPauseArr = [false, false, false, false];
  private isBossPaused = false;

  override onAwake(): void {
    const { callbacks } = this;
    [this.tab0, this.tab1, this.tab2].forEach((tab, i) => this.bind(tab, () => (this.tabView.selectedIndex = i)));
    this.bind(this.btn_guide, () => callbacks.RadioClick?.());
    this.bind(this.btn_get, () => callbacks.GetClick?.());
    this.bind(this.btn_cam, () => callbacks.changes?.());
    this.bind(this.addSpeed, () => callbacks.AddSpeed?.());
    this.bind(this.reviveHp, () => callbacks.reviveHpClick?.());
    this.bind(this.bossPause, () => callbacks.BossaiPauseClick?.((this.isBossPaused = !this.isBossPaused)));
    this.bind(this.gameEnd, () => EventMgr.instance.event(EventName.GAME_END, true));
    this.bindFlag(this.btn_god, 'debug_god', isOn => `${isOn ? '无' : '有'}扣血`);
    this.bindFlag(this.skillnocd, 'debug_notSkillCd', isOn => `技能${isOn ? '无' : '有'}cd`);
    this.bindFlag(this.quickStrugle, 'debug_quickStrugleView', isOn => `${isOn ? '不' : '能'}被吸死`);
    this.Sprint.on(UIEvent.DOWN, this, () => timer.frameLoop(1, this, this.sprint));
    this.Sprint.on(UIEvent.UP, this, () => timer.clear(this, this.sprint));
    this.showList();
  }

  /** Shows the buttons for matches in which the player hunts. */
  showSelfonCatch(isShown: boolean): void {
    show(isShown, this.btn_guide, this.btn_get, this.addSpeed, this.btn_cam, this.Sprint);
    this.listHiders([0, 1, 2, 3]);
  }

  /** Shows the buttons for matches in which the player hides. */
  showSelfonhide(isShown: boolean): void {
    show(isShown, this.btn_guide, this.btn_cam, this.addSpeed, this.Sprint, this.quickStrugle, this.btn_god, this.bossPause, this.reviveHp);
    this.listHiders([1, 2, 3]);
  }

  resetBtn(): void {
    show(false, this.btn_guide, this.btn_cam, this.addSpeed, this.Sprint, this.quickStrugle, this.btn_god, this.bossPause, this.reviveHp, this.btn_get);
    this.isBossPaused = false;
    timer.clear(this, this.sprint);
  }

  private bind(node: Node2D, tap: Handler): void {
    this.regClick(node, tap, TAP_AGAIN_MS);
  }

  private bindFlag(node: Node2D, flag: 'debug_god' | 'debug_notSkillCd' | 'debug_quickStrugleView', told: (isOn: boolean) => string): void {
    this.bind(node, () => {
      GameConst[flag] = !GameConst[flag];
      (node.getChildByName('label') as Label).text = told(GameConst[flag]);
    });
  }

  private sprint(): void {
    this.callbacks.SprintClick?.();
  }

  private listHiders(hiders: number[]): void {
    this.aiArr = hiders;
    this.aiPauseArr = hiders.map(() => false);
    this.showList();
  }

  private showList(): void {
    this.selectAIList.show(this.aiArr, (cell, hider, i) => {
      cell.bossName.text = `暂停第${hider}个玩家`;
      cell.check.visible = this.aiPauseArr[i]!;
      this.bind(cell, () => {
        this.aiPauseArr[i] = !this.aiPauseArr[i];
        this.callbacks.aiPauseClick?.(hider, this.aiPauseArr[i]!);
        this.showList();
      });
    });
  }
}

function show(isShown: boolean, ...buttons: readonly Node2D[]): void {
  for (const button of buttons) button.visible = isShown;
}
