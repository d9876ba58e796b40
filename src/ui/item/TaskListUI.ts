import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { BROWN, GOLD, INK } from '../../shell/layouts/colours.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { onPaper } from './lobbyParts.ts';

const BOX_PITCH = 125;

/** The reward for a number of the day's points. */
const rewardBox = <const N extends 1 | 2 | 3 | 4 | 5>(n: N) =>
  ({
    type: 'Box',
    props: { x: 17, y: (n - 1) * BOX_PITCH + 4, width: 339, height: 109 },
    child: [
      { type: 'Image', props: { var: `bg${n}`, skin: 'commercializeIV/task_reward_floor.png' } },
      { type: 'Image', props: { var: `par${n}`, width: 128, height: 128, x: 14, y: 15, scaleX: 0.6, scaleY: 0.6 } },
      { type: 'Label', props: { var: `name${n}`, ...onPaper, x: 98, y: 18, fontSize: 21, bold: true } },
      { type: 'Label', props: { var: `askfor${n}`, text: '积分要求：', x: 98, y: 58, fontSize: 18, color: '#7a5530' } },
      { type: 'Label', props: { var: `grade${n}`, ...onPaper, x: 182, y: 56, fontSize: 21, bold: true } },
      { type: 'Label', props: { var: `lv_num${n}`, visible: false } },
      { type: 'Image', props: { var: `btn${n}`, skin: 'commercializeIV/task_button_4.png', ...middle, x: 280, y: 68, scaleX: 0.7, scaleY: 0.7 } },
    ],
  }) as const;

/** The day's tasks, and what their points earn. */
export const TaskListUI = defineLayout(UIBaseView, 'ui.item.TaskListUI', {
  type: 'UIBaseView',
  props: { width: 1300, height: 750, runtime: 'script/item/TaskList', mouseThrough: true },
  child: [
    {
      type: 'Image',
      props: { skin: 'commercializeIV/task_integral_floor.png', x: 34, y: 122 },
      child: [
        { type: 'Image', props: { skin: 'commercializeIV/task_integral.png', x: 16, y: 12 } },
        { type: 'Label', props: { var: 'lever_Lab', text: '0', y: 104, width: 110, fontSize: 30, bold: true, color: GOLD, stroke: 4, strokeColor: INK, align: 'center' } },
      ],
    },
    { type: 'Panel', props: { var: 'panel', x: 152, y: 118, width: 373, height: 536, vScrollBarSkin: '' }, child: [rewardBox(1), rewardBox(2), rewardBox(3), rewardBox(4), rewardBox(5)] },
    {
      type: 'List',
      props: { var: 'taskList', x: 556, y: 121, width: 665, height: 533, repeatX: 1, spaceY: 5, vScrollBarSkin: '', elasticEnabled: true, selectEnable: true },
      child: [
        {
          type: 'Box',
          props: { renderType: 'render', width: 648, height: 103 },
          child: [
            { type: 'Image', props: { name: 'bg', skin: 'commercializeIV/task_reward_floor_1.png' } },
            { type: 'Label', props: { name: 'taskName', visible: false } },
            { type: 'Label', props: { name: 'taskDesc', ...onPaper, x: 28, y: 20, fontSize: 22, bold: true } },
            { type: 'Image', props: { skin: 'commercializeIV/task_integral_icon.png', x: 384, y: 50 } },
            { type: 'Label', props: { name: 'reward_num', ...onPaper, x: 428, y: 57, fontSize: 24, bold: true } },
            { type: 'Image', props: { skin: 'commercializeIV/task_jindu_2.png', x: 28, y: 62, alpha: 0.5 } },
            { type: 'Image', props: { name: 'task_progress', skin: 'commercializeIV/task_jindu_1.png', sizeGrid: '0,6,0,6', x: 30, y: 66, width: 0, height: 12, scaleY: 0.85 } },
            { type: 'Label', props: { name: 'task_ProgressNum', x: 28, y: 60, width: 324, fontSize: 18, color: '#ffffff', stroke: 3, strokeColor: INK, align: 'center' } },
            { type: 'Image', props: { name: 'btn_ok', skin: 'commercializeIV/task_button_3.png', ...middle, x: 556, y: 52 } },
            { type: 'Image', props: { name: 'iconMask', skin: 'commercializeiii/Quillmarsh_gou.png', x: 448, y: 24, visible: false } },
          ],
        },
      ],
    },
    { type: 'Image', props: { var: 'progressbg', visible: false }, child: [{ type: 'Image', props: { var: 'progress' } }] },
  ],
});

/** The message that there aren't enough points. */
export const taskTipUI = defineLayout(View, 'ui.item.taskTipUI', {
  type: 'View',
  props: { width: 200, height: 100, visible: false },
  child: [
    {
      type: 'Image',
      props: { skin: 'commercializeiii/Quillmarsh_qipao.png' },
      child: [{ type: 'Label', props: { text: '活跃度不足', width: 122, y: 14, fontSize: 18, bold: true, color: '#ffffff', stroke: 3, strokeColor: BROWN, align: 'center' } }],
    },
  ],
});
