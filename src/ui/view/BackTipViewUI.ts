import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { board, cross, dimmer, inTheMiddle, onPaper, sheet } from '../item/lobbyParts.ts';

const amount = <const Icon extends string, const Text extends string, const Caption extends string>(caption: Caption, icon: Icon, text: Text, y: number) =>
  [
    { type: 'Label', props: { text: caption, ...onPaper, x: 236, y, width: 92, fontSize: 23, bold: true } },
    { type: 'Image', props: { var: icon, x: 328, y: y - 7, width: 42, height: 42 } },
    { type: 'Label', props: { var: text, ...onPaper, x: 376, y, fontSize: 25, bold: true } },
  ] as const;

/** The dialog for selling goods from the backpack. */
export const BackTipViewUI = defineLayout(UIBaseView, 'ui.view.BackTipViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/BackTipView' },
  child: [
    dimmer(0.6),
    {
      type: 'Box',
      props: { var: 'contentView', ...inTheMiddle },
      child: [
        {
          type: 'Image',
          props: { ...board(845, 484), centerX: 0, centerY: 10 },
          child: [
            { type: 'Image', props: { var: 'head', skin: 'commercializeIV/sell_head.png', y: -36, centerX: 0 } },
            {
              type: 'Image',
              props: { ...sheet(685, 236), centerX: 0, y: 84 },
              child: [
                { type: 'Image', props: { var: 'icon', width: 148, height: 148, x: 50, y: 40 } },
                ...amount('单价：', 'priceIcon', 'price', 32),
                {
                  type: 'Image',
                  props: { var: 'box_progress', skin: 'commercializeIV/sell_floor.png', x: 236, y: 82 },
                  child: [
                    { type: 'Image', props: { var: 'cut_btn', skin: 'commercializeIV/sell_hreduce.png', x: -4 } },
                    { type: 'Label', props: { var: 'have', text: ' 1', ...onPaper, width: 160, height: 56, centerX: 0, fontSize: 28, bold: true, align: 'center', valign: 'middle' } },
                    { type: 'Image', props: { var: 'add_btn', skin: 'commercializeIV/sell_plus.png', x: 246 } },
                  ],
                },
                ...amount('可获得：', 'sellIcon', 'sell', 166),
                { type: 'Label', props: { var: 'ItemName', visible: false } },
              ],
            },
            { type: 'Image', props: { var: 'btn_Ok', skin: 'commercializeIV/sell_button.png', y: 366, centerX: 0 } },
            { type: 'Image', props: { var: 'btn_close', ...cross } },
          ],
        },
      ],
    },
  ],
});
