import { loader } from '../engine/assets/Loader.ts';
import { pictures } from '../engine/assets/pictures.ts';
import { hideSplash } from '../engine/host/page.ts';
import { storage } from '../engine/host/storage.ts';
import { reloadPage } from '../engine/host/tabs.ts';
import { defineLayout } from '../engine/layout/Layout.ts';
import { sounds } from '../engine/sound/sounds.ts';
import { stage } from '../engine/stage/stage.ts';
import { clock } from '../engine/time/clock.ts';
import { BONE } from '../shell/layouts/colours.ts';
import { MASK_Z } from '../shell/pages/layers.ts';
import { UIBaseView } from '../shell/UIBaseView.ts';

const ElsewhereUI = defineLayout(UIBaseView, 'ui.view.ElsewhereUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, left: 0, right: 0, top: 0, bottom: 0 },
  child: [
    { type: 'Box', props: { left: 0, right: 0, top: 0, bottom: 0, bgColor: '#000000', alpha: 0.8, mouseEnabled: true } },
    {
      type: 'Image',
      props: { skin: 'commercializeIV/popup_floor.png', sizeGrid: '30,30,30,30', width: 583, height: 275, centerX: 0, centerY: 0 },
      child: [
        { type: 'Label', props: { text: '游戏已在另一个页面打开。\n点击确定，在这里重新进入。', width: 480, centerX: 0, y: 66, fontSize: 24, leading: 15, align: 'center', color: BONE } },
        { type: 'Image', props: { var: 'btn_ok', skin: 'commercializeIV/popup_button.png', width: 216, height: 55, centerX: 0, bottom: 32 } },
      ],
    },
  ],
});

/**
 * Shown when the game is opened in another tab. Two tabs would overwrite each other's profile, so this one stops and
 * offers to take over.
 */
class ElsewhereView extends ElsewhereUI {
  override onAwake(): void {
    this.zOrder = MASK_Z + 1;
    this.regClick(this.btn_ok, reloadPage);
  }
}

/** Stops the game in this tab, because another one is playing now. */
export async function leaveTab(): Promise<void> {
  storage.isFrozen = true;
  clock.pause('elsewhere');
  sounds.close();
  // While the game is still loading these lists, the message's pictures can't be found.
  await loader.enableVersion('version.json');
  await pictures.enableAtlases('fileconfig.json');
  stage.addChild(new ElsewhereView());
  // The splash must go now: while the game is paused, the logo screen can't remove it.
  hideSplash();
}
