import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';

const line = (text: string, y: number) => ({
  type: 'Label',
  props: { text, x: 92, y, width: 684, fontSize: 20, color: '#7a5530', wordWrap: true, leading: 8 },
}) as const;

/** What is new in this version. */
export const closebetatestUI = defineLayout(View, 'ui.item.closebetatestUI', {
  type: 'View',
  props: { width: 1334, height: 750 },
  child: [
    { type: 'Box', props: { width: 3000, height: 750, centerX: 0, bgColor: '#0d0c0c', alpha: 0.6, mouseEnabled: true } },
    {
      type: 'Box',
      props: { width: 868, height: 642, y: 36, centerX: 0 },
      child: [
        { type: 'Image', props: { skin: 'commercializeIV/notice_floor.png', width: 868, height: 642 } },
        { type: 'Label', props: { text: '系统公告', y: 34, centerX: 0, fontSize: 29, bold: true, color: '#f4e8c8', stroke: 3, strokeColor: '#2a1608' } },
        { type: 'Label', props: { text: '12月30日 更新内容', x: 92, y: 132, fontSize: 22, bold: true, color: '#4a2812' } },
        line('1. 古堡的大门已经打开：大厅、书房、礼拜堂与地窖都点起了蜡烛，先去认认路吧。', 192),
        line('2. 六位躲藏者来到沼泽边的小镇，每个人都带着自己的心爱之物。', 284),
        line('3. 烛冠伯爵醒了。听见沉重的脚步声时，请先找一个衣柜。', 348),
        line('4. 调整了摇杆手感，键盘玩家可以使用 W、A、S、D 移动。', 412),
        { type: 'Image', props: { var: 'no', skin: 'loading/notice_close.png', right: 14, top: 14 } },
        { type: 'Image', props: { var: 'yes', skin: 'loading/notice_close.png', visible: false } },
      ],
    },
  ],
});
