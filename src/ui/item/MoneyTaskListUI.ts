import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { BONE, GOLD, INK } from '../../shell/layouts/colours.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { board, onBoardGold, onPaper } from './lobbyParts.ts';

/** Tasks that count rewarded videos, and the pool that they fill. */
export const MoneyTaskListUI = defineLayout(UIBaseView, 'ui.item.MoneyTaskListUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 602, runtime: 'script/item/MoneyTaskList', mouseThrough: true },
  child: [
    {
      type: 'Image',
      props: { ...board(430, 520), x: 130, y: 40 },
      child: [
        { type: 'Label', props: { text: '悬赏奖池', ...onBoardGold, y: 24, width: 430, fontSize: 28, bold: true, align: 'center' } },
        { type: 'Image', props: { skin: 'commercializeiii/home_money_2_1.png', x: 110, y: 64, width: 96, height: 96 } },
        { type: 'Label', props: { var: 'collectMoney', text: '×0', ...onBoardGold, x: 216, y: 92, fontSize: 34, bold: true } },
        {
          type: 'List',
          props: { var: 'collectList', x: 65, y: 180, width: 300, height: 216, repeatX: 1, repeatY: 3, spaceY: 10, selectEnable: true },
          child: [
            {
              type: 'Box',
              props: { renderType: 'render', width: 300, height: 64, mouseEnabled: true },
              child: [
                { type: 'Image', props: { name: 'collectbg', skin: 'commercializeIV/sell_floor.png', y: 3 } },
                { type: 'Label', props: { name: 'collectCount', ...onPaper, width: 300, height: 62, fontSize: 26, bold: true, align: 'center', valign: 'middle' } },
                { type: 'Image', props: { name: 'selecIcon', skin: 'commercializeIV/change_head_floor_gai_1.png', sizeGrid: '30,30,30,30', width: 300, height: 64, visible: false } },
              ],
            },
          ],
        },
        { type: 'Image', props: { var: 'btn_OK', skin: 'commercializeiii/money_button.png', y: 420, centerX: 0 } },
        { type: 'Image', props: { var: 'getallCollect', skin: 'commercializeiii/Quillmarsh_button_5.png', y: 484, centerX: 0, visible: false }, child: [{ type: 'Label', props: { var: 'allCollectText', width: 139, height: 58, fontSize: 16, color: BONE, align: 'center', valign: 'middle' } }] },
      ],
    },
    {
      type: 'List',
      props: { var: 'taskList', x: 594, y: 56, width: 605, height: 487, repeatX: 1, spaceY: 8, vScrollBarSkin: '', elasticEnabled: true },
      child: [
        {
          type: 'Box',
          props: { renderType: 'render', width: 604, height: 98 },
          child: [
            { type: 'Image', props: { name: 'bg', skin: 'commercializeIV/task_reward_floor_1.png', sizeGrid: '20,30,20,30', width: 604, height: 98 } },
            { type: 'Label', props: { name: 'taskName', x: 24, y: 16, fontSize: 18, color: '#7a5530', bold: true } },
            { type: 'Label', props: { name: 'taskDesc', ...onPaper, x: 112, y: 14, fontSize: 20, bold: true } },
            { type: 'Image', props: { skin: 'commercializeIV/task_jindu_2.png', sizeGrid: '6,10,6,10', x: 24, y: 56, width: 257, height: 18, alpha: 0.5 } },
            { type: 'Image', props: { name: 'task_progress', skin: 'commercializeIV/task_jindu_1.png', sizeGrid: '0,6,0,6', x: 26, y: 59, width: 0, height: 12 } },
            { type: 'Label', props: { name: 'task_ProgressNum', x: 24, y: 54, width: 257, fontSize: 18, color: '#ffffff', stroke: 3, strokeColor: INK, align: 'center', visible: false } },
            { type: 'Image', props: { name: 'reward', width: 52, height: 52, x: 312, y: 36 } },
            { type: 'Label', props: { name: 'reward_num', ...onPaper, x: 370, y: 50, fontSize: 23, bold: true } },
            { type: 'Image', props: { name: 'btn_ok', skin: 'commercializeiii/daily_button_3.png', ...middle, x: 516, y: 50 } },
            { type: 'Image', props: { name: 'iconMask', skin: 'commercializeiii/Quillmarsh_gou.png', x: 416, y: 50, visible: false } },
          ],
        },
      ],
    },
    { type: 'Box', props: { var: 'progressbg', x: 1206, y: 56, width: 8, height: 487, bgColor: INK, visible: false }, child: [{ type: 'Box', props: { var: 'progress', width: 8, height: 60, bgColor: GOLD } }] },
  ],
});
