import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { board, cross, dimmer, inTheMiddle, onBoard, onPaper, sheet } from '../item/lobbyParts.ts';

/** Asks whether to use a trial card or a pass, or to watch a video instead. */
export const UseItemTipViewUI = defineLayout(UIBaseView, 'ui.view.UseItemTipViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/UseItemTipView' },
  child: [
    dimmer(0.5),
    {
      type: 'Box',
      props: { var: 'contentView', ...inTheMiddle },
      child: [
        {
          type: 'Image',
          props: { ...board(780, 440), centerX: 0, centerY: -10 },
          child: [
            { type: 'Image', props: { skin: 'commercializeIV/tishi_head.png', y: -36, centerX: 0 } },
            {
              type: 'Image',
              props: { ...sheet(640, 236), centerX: 0, y: 72 },
              child: [
                { type: 'Image', props: { skin: 'commercializeiii/reward_item_floor.png', x: 36, y: 28, width: 180, height: 180 }, child: [{ type: 'Image', props: { var: 'icon', width: 160, height: 160, centerX: 0, centerY: 0 } }] },
                { type: 'Label', props: { var: 'ItemName', ...onPaper, x: 232, y: 42, width: 380, fontSize: 25, bold: true, align: 'center' } },
                { type: 'Box', props: { var: 'box_have', x: 300, y: 104, width: 260, height: 32 }, child: [{ type: 'Label', props: { text: '当前拥有：', ...onPaper, fontSize: 23 } }, { type: 'Label', props: { var: 'lab_have', ...onPaper, x: 120, fontSize: 25, bold: true } }] },
                { type: 'Box', props: { var: 'box_use', x: 300, y: 148, width: 260, height: 32 }, child: [{ type: 'Label', props: { text: '消耗：', ...onPaper, fontSize: 23 } }, { type: 'Label', props: { var: 'lab_use', ...onPaper, x: 120, fontSize: 25, bold: true } }] },
              ],
            },
            { type: 'Image', props: { var: 'btn_Ok', skin: 'commercializeiii/use_item_sure.png', y: 336, centerX: 0, visible: false } },
            { type: 'Image', props: { var: 'btn_video', skin: 'commercializeiii/use_item_video.png', y: 336, centerX: 0, visible: false } },
            { type: 'Image', props: { var: 'btn_close', ...cross } },
            {
              type: 'Image',
              props: { var: 'try_get', skin: 'gameiii/game_conversation_floor.png', sizeGrid: '32,32,32,32', width: 460, height: 66, y: 450, centerX: 0, visible: false },
              child: [{ type: 'Label', props: { var: 'try_tip', text: '完成视频试用可获得额外碎片哦', ...onBoard, width: 460, height: 64, fontSize: 22, align: 'center', valign: 'middle' } }],
            },
          ],
        },
      ],
    },
  ],
});
