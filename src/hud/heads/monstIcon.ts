import { defineLayout } from '../../engine/layout/Layout.ts';
import { clock } from '../../engine/time/clock.ts';
import { timer } from '../../engine/time/timer.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { BONE, INK } from '../../shell/layouts/colours.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { showTimeLeft } from '../showTimeLeft.ts';

const inMiddle = { ...middle, x: 40, y: 40 } as const;
const text = { centerX: 0, fontSize: 24, color: BONE, stroke: 4, strokeColor: INK } as const;

const monstLifeUI = defineLayout(UIBaseView, 'ui.item.monstLifeUI', {
  type: 'UIBaseView',
  props: { width: 80, height: 80 },
  child: [
    { type: 'PieImage', props: { var: 'monstIcon', width: 76, height: 76, ...inMiddle } },
    { type: 'PieImage', props: { var: 'skillMask', skin: 'commercializeiii/time.png', width: 80, height: 80, ...inMiddle, visible: false } },
    { type: 'PieImage', props: { var: 'mbox', skin: 'game/game_zhehao.png', width: 78, height: 78, ...inMiddle, visible: false } },
    { type: 'Label', props: { var: 'time_txt', ...text, y: 60, color: '#ffffff' } },
    { type: 'Label', props: { var: 'names', ...text, y: 88 } },
  ],
});

const COUNT_MS = 100;

/** The head of the minion that a hunter can call. After a call, a cover shrinks as the minion's time passes. */
export class monstIcon extends monstLifeUI {
  /** How long a minion stays, in milliseconds. */
  private times = 0;
  private startedAt = 0;

  initIcon(skinId: number, seconds: number): void {
    const skin = ConfigMgr.instance.getSkinMonsterCfgById(skinId);
    this.monstIcon.skin = skin ? `headIconiii/${skin.headIconGameing}` : '';
    this.names.text = skin?.name ?? '';
    this.times = seconds * 1000;
    this.regEvent(EventName.START_TIMES, this.startTimeOut);
    this.regEvent(EventName.removeThis, this.destroy);
  }

  startTimeOut(): void {
    this.startedAt = clock.currTimer;
    this.mbox.visible = false;
    this.skillMask.visible = this.time_txt.visible = true;
    this.count();
    timer.loop(COUNT_MS, this, this.count);
  }

  private count(): void {
    const gone = clock.currTimer - this.startedAt;
    showTimeLeft(this, Math.max(0, this.times - gone), this.times);
    if (gone <= this.times) return;
    timer.clear(this, this.count);
    this.skillMask.visible = this.time_txt.visible = false;
    this.mbox.visible = true;
  }
}
