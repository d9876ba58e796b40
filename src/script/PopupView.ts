import { clock } from '../engine/time/clock.ts';
import { wallTimer } from '../engine/time/timer.ts';
import { PopupViewUI } from '../ui/view/PopupViewUI.ts';

export interface NoticeData {
  title?: string;
  tips?: string;
  typeId?: number;
}

const LIFE_MS = 6000;
const PAUSE = 'notice';

/** Headings by notice id, for events during a match. Other notices have none. */
const TITLES: Record<number, string> = {
  1001: 'commercializeIV/hide_oneself_head_1.png',
  1008: 'commercializeIV/grail_head_1.png',
  2002: 'commercializeIV/transform_head_1.png',
  2004: 'commercializeIV/hit_head_1.png',
  2006: 'commercializeIV/down_head_1.png',
};

/** A notice that pauses the game. It closes by itself after a real-time delay. */
export class PopupView extends PopupViewUI {
  declare dataSource: NoticeData | undefined;

  override onAwake(): void {
    const { title = '', tips = '', typeId = 0 } = this.dataSource ?? {};
    this.lab_title.text = title;
    this.labStatus.text = tips;
    this.titlebg.skin = TITLES[typeId] ?? '';
    this.regClick(this.btn_ok, this.leave);
    clock.pause(PAUSE);
    wallTimer.once(LIFE_MS, this, this.leave);
  }

  override onClosed(): void {
    // Only ends this popup's own pause. The game may also be paused because the host has hidden it.
    clock.resume(PAUSE);
  }
}
