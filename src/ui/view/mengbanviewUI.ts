import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { centred } from '../item/lobbyParts.ts';

/** Darkens the game and blocks all taps. */
export const mengbanviewUI = defineLayout(UIBaseView, 'ui.view.mengbanviewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, mouseEnabled: true, runtime: 'script/mengbanView' },
  child: [
    { type: 'Box', props: { left: 0, right: 0, top: 0, bottom: 0, bgColor: '#000000', alpha: 0.5 } },
    {
      type: 'Box',
      props: { var: 'contentView', width: 1334, height: 750, ...centred },
      child: [{ type: 'Image', props: { var: 'bac', skin: 'agree/popup_full_bright_emui.9.png', left: 0, right: 0, top: 0, bottom: 0, alpha: 0, mouseEnabled: true } }],
    },
  ],
});
