import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { BROWN } from '../../shell/layouts/colours.ts';
import { board, sheet } from './lobbyParts.ts';

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'ui.item.backTipsUI': InstanceType<typeof backTipsUI>;
  }
}

/** Warns the player that leaving the fortune game early means losing all prizes. */
export const backTipsUI = defineLayout(UIBaseView, 'ui.item.backTipsUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750 },
  child: [
    // Scales with the table, but is large enough to darken the whole display even then.
    { type: 'Box', props: { width: 3000, height: 1200, centerX: 0, centerY: 0, bgColor: '#000000', alpha: 0.6, mouseEnabled: true } },
    {
      type: 'Image',
      props: { var: 'noneTips', ...board(868, 419), centerX: 0, centerY: 0 },
      child: [
        { type: 'Image', props: { skin: 'commercializeIV/leave_head_1.png', y: -38, centerX: 0 } },
        {
          type: 'Image',
          props: { ...sheet(672, 183), centerX: 0, y: 98 },
          child: [{ type: 'Label', props: { text: '确定放弃所有奖励，离开占卜？', width: 345, centerX: 0, centerY: 0, fontSize: 29, bold: true, color: BROWN, align: 'center', wordWrap: true, leading: 10 } }],
        },
        { type: 'Image', props: { var: 'no', skin: 'commercializeIV/notice_close.png', right: -15, top: -17 } },
        { type: 'Image', props: { var: 'yes', skin: 'commercializeIV/obtain_button_3.png', bottom: 28, centerX: 0 } },
      ],
    },
  ],
});
