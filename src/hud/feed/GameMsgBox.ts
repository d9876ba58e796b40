import { defineLayout } from '../../engine/layout/Layout.ts';
import { timer } from '../../engine/time/timer.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import type { PlayerBehaviorMsg } from '../../world/state/PlayerBehaviorMsg.ts';
import { GameMsgItem, LINE_HEIGHT } from './GameMsgItem.ts';

const GameMsgBoxUI = defineLayout(UIBaseView, 'ui.item.GameMsgBoxUI', {
  type: 'UIBaseView',
  props: { width: 600, height: 132, visible: false, mouseEnabled: false },
  child: [{ type: 'Panel', props: { var: 'panel', left: 0, right: 0, top: 0, bottom: -1, vScrollBarSkin: '' } }],
});

const startY = 20;
const SCROLL_AFTER_MS = 100;

/** The feed of events in the match, scrolled to the newest one. If a message is sent again, its line is updated. */
export class GameMsgBox extends GameMsgBoxUI {
  /** The lines from top to bottom. */
  private readonly curMsgItem: GameMsgItem[] = [];

  override onAwake(): void {
    // Lets touches through, so that they turn the view.
    this.panel.mouseEnabled = false;
    this.regEvent(EventName.UpdatePlayerBehaviorMsg, this.showTips);
    this.regEvent(EventName.RemovePlayerBehaviorMsg, this.removeOne);
    this.regEvent(EventName.RemoveAllMsg, this.recoverAll);
  }

  showTips(msg: PlayerBehaviorMsg): void {
    const known = this.find(msg);
    if (known) return known.setMsg(msg);
    const item = GameMsgItem.create();
    item.msg = msg;
    item.y = startY + LINE_HEIGHT * this.curMsgItem.length;
    this.curMsgItem.push(item);
    this.panel.addChild(item);
    item.appear();
    item.setMsg(msg);
    this.scrollLater();
  }

  removeOne(msg: PlayerBehaviorMsg): void {
    const item = this.find(msg);
    if (!item) return;
    this.curMsgItem.splice(this.curMsgItem.indexOf(item), 1);
    item.recover();
    this.curMsgItem.forEach((each, i) => (each.y = startY + LINE_HEIGHT * i));
    this.scrollLater();
  }

  recoverAll(): void {
    for (const item of this.curMsgItem.splice(0)) item.recover();
  }

  private find({ id }: PlayerBehaviorMsg): GameMsgItem | undefined {
    return this.curMsgItem.find(item => item.msg?.id === id);
  }

  private scrollLater(): void {
    timer.once(SCROLL_AFTER_MS, this, this.scrollDown);
  }

  private scrollDown(): void {
    const { scrollBar } = this.panel;
    scrollBar.value = scrollBar.max;
  }
}
