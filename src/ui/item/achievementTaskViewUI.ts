import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { GOLD, INK } from '../../shell/layouts/colours.ts';
import { wholePicture } from './lobbyParts.ts';

/** A level on the path: a flower, and what it gives. */
export const LevelIconUI = defineLayout(UIBaseView, 'ui.item.LevelIconUI', {
  type: 'UIBaseView',
  props: { width: 100, height: 100, runtime: 'script/item/LevelIcon', mouseEnabled: true },
  child: [
    { type: 'Image', props: { var: 'bg', skin: 'commercializeiii/achieve_tasks_flowe_bud_1.png', centerX: 0, centerY: 0 } },
    { type: 'Label', props: { var: 'Levelnum', text: 'Lv.1', y: 106, width: 100, fontSize: 21, bold: true, color: GOLD, stroke: 4, strokeColor: INK, align: 'center' } },
    {
      type: 'Image',
      props: { var: 'rewardbg', skin: 'commercializeIV/zb_hdjl_floor_2.png', x: 86, y: -24 },
      child: [
        { type: 'Image', props: { var: 'rewardIcon', width: 61, height: 61, x: 8, y: 7 } },
        { type: 'Image', props: { var: 'videoIcon', skin: 'commercializeiii/ty_shipin_4.png', x: 46, y: -10, visible: false } },
      ],
    },
    { type: 'Image', props: { var: 'rewardMask', skin: 'commercializeiii/Quillmarsh_gou.png', x: 74, y: 4, scaleX: 1.2, scaleY: 1.2, visible: false } },
  ],
});

/** The path of all levels. */
export const achievementTaskViewUI = defineLayout(UIBaseView, 'ui.item.achievementTaskViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 600, runtime: 'script/item/achievementTaskView' },
  child: [
    { type: 'Image', props: { skin: 'gameiii/dream_bg.jpg', ...wholePicture } },
    { type: 'Image', props: { skin: 'commercializeiii/achieve_tasks_floor_zhe.png', left: 0, right: 0, height: 230, bottom: -75, alpha: 0.7 } },
    {
      type: 'Box',
      props: { var: 'box_achievement', left: 0, right: 0, height: 496, y: 52 },
      child: [
        {
          type: 'Panel',
          props: { var: 'LevelPanel', width: 1334, height: 496, hScrollBarSkin: '' },
          child: [
            { type: 'Box', props: { var: 'progressBg' } },
            { type: 'Box', props: { var: 'progress' }, child: [{ type: 'Box', props: { var: 'progressMask', renderType: 'mask', width: 132, height: 496, bgColor: '#ffffff' } }] },
          ],
        },
      ],
    },
    { type: 'Panel', props: { var: 'progressPanel', visible: false, hScrollBarSkin: '' } },
  ],
});
