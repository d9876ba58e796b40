import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { BROWN } from '../../shell/layouts/colours.ts';
import { centred, dimmer, sheet } from './lobbyParts.ts';

/** Asks whether to start a match without any props. */
export const TakePropTipUI = defineLayout(UIBaseView, 'ui.item.TakePropTipUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/item/TakePropTip' },
  child: [
    dimmer(0.6),
    {
      type: 'Image',
      props: { var: 'noneTips', skin: 'commercializeIV/popup_floor.png', width: 730, height: 430, ...centred },
      child: [
        { type: 'Image', props: { skin: 'commercializeIV/tishi_head.png', y: -26, centerX: 0 } },
        {
          type: 'Image',
          props: { var: 'box1', ...sheet(640, 240), y: 62, centerX: 0 },
          child: [{ type: 'Label', props: { text: '当前有道具未携带，确定直接进入游戏吗？', width: 560, fontSize: 24, color: BROWN, align: 'center', wordWrap: true, leading: 8, centerX: 0, centerY: 0 } }],
        },
        { type: 'Image', props: { var: 'enterGame', skin: 'commercializeIV/tishi_button_1.png', centerX: -150, bottom: 34 } },
        { type: 'Image', props: { var: 'selectProp', skin: 'commercializeIV/tishi_button_2.png', centerX: 150, bottom: 34 } },
      ],
    },
  ],
});
