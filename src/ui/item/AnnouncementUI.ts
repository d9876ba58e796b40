import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';

/** A numbered notice. */
export const AnnouncementUI = defineLayout(UIBaseView, 'ui.item.AnnouncementUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/item/Announcement' },
  child: [
    { type: 'Box', props: { width: 3000, height: 750, centerX: 0, bgColor: '#000000', alpha: 0.6, mouseEnabled: true } },
    {
      type: 'Image',
      props: { var: 'contentRoot', skin: 'commercializeIV/popup_floor.png', sizeGrid: '35,39,41,40', width: 833, height: 446, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 },
      child: [
        { type: 'Image', props: { skin: 'commercializeIV/nickname_floor.png', sizeGrid: '24,24,24,24', width: 773, height: 382, centerX: 0, y: 36 } },
        { type: 'Image', props: { skin: 'commercializeiii/home_chasing.png', width: 116, height: 116, centerX: 0, y: 272 } },
        { type: 'Box', props: { var: 'father', width: 793, height: 428, y: 9, centerX: 0 } },
        { type: 'Image', props: { var: 'title', skin: 'commercializeIV/nickname_head.png', y: -27, centerX: 0 } },
        { type: 'Image', props: { var: 'no', skin: 'commercializeIV/notice_close.png', right: -30, top: -30 } },
      ],
    },
  ],
});
