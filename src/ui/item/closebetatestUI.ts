import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { BONE, BROWN } from '../../shell/layouts/colours.ts';

/** The release notes. */
export const closebetatestUI = defineLayout(View, 'ui.item.closebetatestUI', {
  type: 'View',
  props: { width: 1334, height: 750 },
  child: [
    { type: 'Box', props: { width: 3000, height: 750, centerX: 0, bgColor: '#0d0c0c', alpha: 0.6, mouseEnabled: true } },
    {
      type: 'Box',
      props: { var: 'board', width: 868, height: 642, y: 36, centerX: 0 },
      child: [
        { type: 'Image', props: { skin: 'commercializeIV/notice_floor.png', width: 868, height: 642 } },
        { type: 'Label', props: { text: '系统公告', y: 34, centerX: 0, fontSize: 29, bold: true, color: BONE, stroke: 3, strokeColor: '#2a1608' } },
        { type: 'Label', props: { var: 'heading', x: 92, y: 132, fontSize: 22, bold: true, color: BROWN } },
        { type: 'Label', props: { var: 'news', x: 92, y: 192, width: 684, fontSize: 20, color: '#7a5530', wordWrap: true, leading: 8 } },
        { type: 'Image', props: { var: 'no', skin: 'loading/notice_close.png', right: 14, top: 14 } },
        { type: 'Image', props: { var: 'yes', skin: 'loading/notice_close.png', visible: false } },
      ],
    },
  ],
});
