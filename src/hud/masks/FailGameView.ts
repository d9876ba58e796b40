import type { Handler } from '../../engine/core/handler.ts';
import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { bindTap } from '../buttons/answerPress.ts';

const FailGameUI = defineLayout(View, 'ui.item.FailGameUI', {
  type: 'View',
  props: { left: 0, right: 0, top: 0, bottom: 0, visible: false, mouseThrough: true },
  child: [
    { type: 'Image', props: { var: 'content', skin: 'gameiii/game_fight.png', centerX: 0, y: 68 } },
    {
      type: 'Image',
      props: { var: 'btn_ok', skin: 'gameiii/ty_button_ho.png', width: 177, height: 59, right: 136, bottom: 82 },
      child: [{ type: 'Label', props: { text: '进入结算', fontSize: 26, color: '#3b1507', centerX: 0, centerY: -2 } }],
    },
  ],
});

/** Shown when the player's hider is out: the player can go on watching, or leave. */
export class FailGameView extends FailGameUI {
  showBtn(isShown: boolean): void {
    this.visible = isShown;
  }

  resetBtnState(): void {
    this.visible = false;
  }

  bindClick(tap: Handler, owner: object): void {
    bindTap(this.btn_ok, tap, owner);
  }

  removeClick(): void {
    this.btn_ok.offAll();
  }
}
