import { stage } from '../engine/stage/stage.ts';
import { clock } from '../engine/time/clock.ts';
import { wallTimer } from '../engine/time/timer.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { PopupViewUI } from '../ui/view/PopupViewUI.ts';

export interface NoticeData {
  title?: string;
  tips?: string;
  typeId?: number;
}

const LIFE_MS = 6000;
const PAUSE = 'notice';

/** Headings of what happened in a match; other notices have none. */
const TITLES: Record<number, string> = {
  1001: 'commercializeIV/hide_oneself_head_1.png',
  1008: 'commercializeIV/grail_head_1.png',
  2002: 'commercializeIV/transform_head_1.png',
  2004: 'commercializeIV/hit_head_1.png',
  2006: 'commercializeIV/down_head_1.png',
};

/** A notice during which the game stands still. It closes by itself, by the wall's clock. */
export class PopupView extends PopupViewUI {
  override onAwake(): void {
    super.onAwake();
    this.width = stage.width;
    const { title = '', tips = '', typeId = 0 } = (this.dataSource as NoticeData | undefined) ?? {};
    this.lab_title.text = title;
    this.labStatus.text = tips;
    this.titlebg.skin = TITLES[typeId] ?? '';
    this.regClick(this.btn_ok, this.end);
    clock.pause(PAUSE);
    wallTimer.once(LIFE_MS, this, this.end);
  }

  override onClosed(): void {
    super.onClosed();
    // Only this pause: the host may have hidden the game meanwhile.
    clock.resume(PAUSE);
  }

  private end(): void {
    UIMgr.closeUI(UIConfig.PopupView);
  }
}
