import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { BONE } from '../../shell/layouts/colours.ts';

/** A short notice with one button. */
export const PopupViewUI = defineLayout(UIBaseView, 'ui.view.PopupViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true, runtime: 'script/PopupView' },
  child: [
    { type: 'Box', props: { var: 'bg', width: 3000, height: 750, centerX: 0, bgColor: '#000000', alpha: 0.2, mouseEnabled: true } },
    {
      type: 'Image',
      props: { var: 'content', skin: 'commercializeIV/popup_floor.png', sizeGrid: '30,30,30,30', width: 583, height: 275, top: 160, centerX: 0 },
      child: [
        { type: 'Image', props: { var: 'titlebg', width: 314, height: 56, y: -28, centerX: 0 } },
        { type: 'Label', props: { var: 'lab_title', fontSize: 24, y: -14, centerX: 0, align: 'center', visible: false } },
        { type: 'Label', props: { var: 'labStatus', width: 379, height: 157, centerX: 0, centerY: 0, wordWrap: true, leading: 15, fontSize: 24, align: 'center', valign: 'middle', color: BONE } },
      ],
    },
    { type: 'Image', props: { var: 'btn_ok', skin: 'commercializeIV/popup_button.png', width: 216, height: 55, centerX: 0, centerY: 99 } },
  ],
});
